// Gathers the quads of a frame into as few draw calls as their order allows.
#include "engine/Renderer.h"

#include "engine/RecordingRenderer.h"

#include <algorithm>

std::unique_ptr<Renderer>& Renderer::Current() {
    static std::unique_ptr<Renderer> current = std::make_unique<RecordingRenderer>();
    return current;
}

void Renderer::BeginFrame(int width, int height) {
    mWidth = width;
    mHeight = height;
    mQuads.clear();
    mBatches.clear();
}

std::size_t Renderer::Batch::FindSlot(TextureId texture) const {
    return std::size_t(std::find(textures.begin(), textures.begin() + textureCount, texture) - textures.begin());
}

// Quads without a mask don't mind the one of their neighbours.
bool Renderer::Batch::Join(const DrawState& next) {
    const bool isMaskFree = !next.mask || !state.mask;
    if (state.scissor != next.scissor) return false;
    if (!isMaskFree && (state.mask != next.mask || state.maskPart != next.maskPart)) return false;
    if (FindSlot(next.texture) == textureCount) {
        if (textureCount == MostTextures) return false;
        textures[textureCount++] = next.texture;
    }
    if (next.mask) {
        state.mask = next.mask;
        state.maskPart = next.maskPart;
    }
    return true;
}

void Renderer::Draw(const DrawState& state, std::span<const Quad> quads) {
    if (quads.empty()) return;
    if (mBatches.empty() || !mBatches.back().Join(state))
        mBatches.push_back(
            {.state = state, .first = mQuads.size(), .count = 0, .textures = {state.texture}, .textureCount = 1});
    Batch& batch = mBatches.back();
    const std::uint8_t slot = std::uint8_t(batch.FindSlot(state.texture));
    batch.count += quads.size();
    for (const Quad& quad : quads)
        for (Vertex& corner : mQuads.emplace_back(quad)) corner.slot = slot;
}

void Renderer::EndFrame() { Submit(); }

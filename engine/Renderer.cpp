// Gathers the quads of a frame into as few draw calls as their order allows.
#include "engine/Renderer.h"

#include "engine/RecordingRenderer.h"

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

// Quads without a mask don't mind the one of their neighbours.
bool Renderer::Batch::Join(const DrawState& next) {
    const bool isMaskFree = !next.mask || !state.mask;
    if (state.texture != next.texture || state.scissor != next.scissor) return false;
    if (!isMaskFree && (state.mask != next.mask || state.maskPart != next.maskPart)) return false;
    if (next.mask) {
        state.mask = next.mask;
        state.maskPart = next.maskPart;
    }
    return true;
}

void Renderer::Draw(const DrawState& state, std::span<const Quad> quads) {
    if (quads.empty()) return;
    if (mBatches.empty() || !mBatches.back().Join(state))
        mBatches.push_back({.state = state, .first = mQuads.size(), .count = 0});
    mBatches.back().count += quads.size();
    mQuads.insert(mQuads.end(), quads.begin(), quads.end());
}

void Renderer::EndFrame() { Submit(); }

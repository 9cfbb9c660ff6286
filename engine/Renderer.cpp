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
static bool Join(DrawState& last, const DrawState& next) {
    if (last.texture != next.texture || last.scissor != next.scissor) return false;
    if (next.mask && !last.mask) {
        last.mask = next.mask;
        last.maskPart = next.maskPart;
    }
    return !next.mask || (last.mask == next.mask && last.maskPart == next.maskPart);
}

void Renderer::Draw(const DrawState& state, std::span<const Quad> quads) {
    if (quads.empty()) return;
    if (mBatches.empty() || !Join(mBatches.back().state, state)) mBatches.push_back({state, mQuads.size(), 0});
    mBatches.back().count += quads.size();
    mQuads.insert(mQuads.end(), quads.begin(), quads.end());
}

void Renderer::EndFrame() { Submit(); }

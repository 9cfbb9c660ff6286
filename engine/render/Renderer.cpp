// Gathers the quads of a frame into as few draw calls as their order allows.
#include "engine/render/Renderer.h"

#include "engine/render/RecordingRenderer.h"

std::unique_ptr<Renderer>& Renderer::Current() {
    static std::unique_ptr<Renderer> current = std::make_unique<RecordingRenderer>();
    return current;
}

void Renderer::BeginFrame(int width, int height) {
    mWidth = width;
    mHeight = height;
    mBatchCount = 0;
}

std::size_t Renderer::GetQuadCount() const {
    std::size_t count = 0;
    for (const Batch& batch : GetBatches()) count += batch.quads.size();
    return count;
}

// Takes further quads into the batch, if they fit. Those without a mask may be drawn together with masked ones.
bool Renderer::Batch::Join(const DrawState& next) {
    if (state.texture != next.texture || state.scissor != next.scissor) return false;
    if (!next.mask.texture) return true;
    if (state.mask.texture && state.mask != next.mask) return false;
    state.mask = next.mask;
    return true;
}

static Rect GetPlace(const Quad& quad) {
    const auto at = [&](std::size_t corner) { return Vec2{quad[corner].x, quad[corner].y}; };
    return {Min(Min(at(0), at(1)), Min(at(2), at(3))), Max(Max(at(0), at(1)), Max(at(2), at(3)))};
}

// The last batch that takes the quad, unless something has been drawn since in the same place.
Renderer::Batch& Renderer::FindBatch(const DrawState& state, const Rect& place) {
    for (std::size_t i = mBatchCount; i-- > 0;) {
        if (mBatches[i].Join(state)) return mBatches[i];
        if (mBatches[i].place.Overlaps(place)) break;
    }
    if (mBatchCount == mBatches.size()) mBatches.emplace_back();
    Batch& batch = mBatches[mBatchCount++];
    batch.state = state;
    batch.place = place;
    batch.quads.clear();
    return batch;
}

void Renderer::Draw(const DrawState& state, const Quad& quad) {
    const Rect place = GetPlace(quad);
    const PixelRect& clip = state.scissor;
    const Vec2 corner{float(clip.x), float(clip.y)}, size{float(clip.width), float(clip.height)};
    if (clip != PixelRect{} && !place.Overlaps({corner, corner + size})) return;
    Batch& batch = FindBatch(state, place);
    batch.place = {Min(batch.place.min, place.min), Max(batch.place.max, place.max)};
    batch.quads.push_back(quad);
}

void Renderer::ForgetHidden(const PixelRect& scissor, const Quad& opaque) {
    const bool isWhole = scissor.width >= mWidth && scissor.height >= mHeight;
    const bool isUpright = opaque[0].y == opaque[1].y && opaque[1].x == opaque[2].x;
    const Rect place = GetPlace(opaque);
    const bool fills = place.min.x <= 0.5f && place.min.y <= 0.5f && place.max.x >= float(mWidth) - 0.5f &&
                       place.max.y >= float(mHeight) - 0.5f; // a pixel counts by its middle
    if (isWhole && isUpright && fills) BeginFrame(mWidth, mHeight);
}

// Gathers the quads of a frame into as few draw calls as their order allows.
#include "engine/render/Renderer.h"

#include "engine/render/RecordingRenderer.h"

#include <utility>

std::unique_ptr<Renderer>& Renderer::Current() {
    static std::unique_ptr<Renderer> current = std::make_unique<RecordingRenderer>();
    return current;
}

void Renderer::BeginFrame(int width, int height) {
    mWidth = width;
    mHeight = height;
    mQuads.clear();
    mBatches.clear();
    mBatchOf.clear();
}

// Takes further quads into the batch, if they fit. Those without a mask may be drawn together with masked ones.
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

static Rect GetPlace(const Quad& quad) {
    Rect place{{quad[0].x, quad[0].y}, {quad[0].x, quad[0].y}};
    for (const Vertex& corner : quad) {
        place.min = Min(place.min, {corner.x, corner.y});
        place.max = Max(place.max, {corner.x, corner.y});
    }
    return place;
}

// The last batch that takes the quad, unless something has been drawn since in the same place.
std::size_t Renderer::FindBatch(const DrawState& state, const Rect& place) {
    for (std::size_t i = mBatches.size(); i-- > 0;) {
        if (mBatches[i].Join(state)) return i;
        if (mBatches[i].place.Overlaps(place)) break;
    }
    mBatches.push_back({.state = state, .place = place, .first = 0, .count = 0});
    return mBatches.size() - 1;
}

void Renderer::Draw(const DrawState& state, const Quad& quad) {
    const Rect place = GetPlace(quad);
    const PixelRect& clip = state.scissor;
    const Vec2 corner{float(clip.x), float(clip.y)}, size{float(clip.width), float(clip.height)};
    if (clip != PixelRect{} && !place.Overlaps({corner, corner + size})) return;
    const std::size_t found = FindBatch(state, place);
    Batch& batch = mBatches[found];
    batch.place = {Min(batch.place.min, place.min), Max(batch.place.max, place.max)};
    ++batch.count;
    mBatchOf.push_back(found);
    mQuads.push_back(quad);
}

void Renderer::ForgetHidden(const PixelRect& scissor, const Quad& opaque) {
    const bool isWhole = scissor.width >= mWidth && scissor.height >= mHeight;
    const bool isUpright = opaque[0].y == opaque[1].y && opaque[1].x == opaque[2].x;
    const Rect place = GetPlace(opaque);
    const bool fills = place.min.x <= 0.5f && place.min.y <= 0.5f && place.max.x >= float(mWidth) - 0.5f &&
                       place.max.y >= float(mHeight) - 0.5f; // a pixel counts by its middle
    if (isWhole && isUpright && fills) BeginFrame(mWidth, mHeight);
}

void Renderer::SortQuads() {
    std::size_t first = 0;
    for (Batch& batch : mBatches) {
        batch.first = first;
        first += std::exchange(batch.count, 0);
    }
    mSorted.resize(mQuads.size());
    for (std::size_t i = 0; i < mQuads.size(); ++i) {
        Batch& batch = mBatches[mBatchOf[i]];
        mSorted[batch.first + batch.count++] = mQuads[i];
    }
    mQuads.swap(mSorted);
}

void Renderer::EndFrame() {
    SortQuads();
    Submit();
}

#include "engine/text/GlyphCache.h"

#include "engine/render/DistanceField.h"

#include <algorithm>
#include <cmath>

static constexpr int PageWidth = 2048, PageHeight = 1024;

GlyphCache& GlyphCache::GetInstance() {
    static GlyphCache instance;
    if (instance.mRenderer != Renderer::GetInstance().number) instance = {};
    return instance;
}

const GlyphCache::Glyph& GlyphCache::Get(const FontFile& file, std::uint32_t id) {
    auto& glyphs = mGlyphs[&file];
    if (glyphs.size() <= id) glyphs.resize(id + 1);
    if (!glyphs[id]) glyphs[id] = Make(file, id);
    return *glyphs[id];
}

GlyphCache::Glyph GlyphCache::Make(const FontFile& file, std::uint32_t id) {
    std::vector<DistanceField::Edge> edges = file.GetOutline(id);
    if (edges.empty()) return {};
    Vec2 min = edges[0].from, max = min;
    for (const DistanceField::Edge& edge : edges) {
        min = Min(min, edge.from);
        max = Max(max, edge.from);
    }
    const float growth = file.GetLook().growth * Resolution;
    const float margin = DistanceField::outside + growth + 1;
    const Vec2 corner{std::floor(min.x * Resolution - margin), std::floor(min.y * Resolution - margin)};
    const int width = int(std::ceil(max.x * Resolution + margin - corner.x));
    const int height = int(std::ceil(max.y * Resolution + margin - corner.y));
    for (DistanceField::Edge& edge : edges) edge = {edge.from * Resolution - corner, edge.to * Resolution - corner};

    FindPlace(width, height);
    Renderer::GetInstance().UpdateTexture(mPage, mX, mY, DistanceField::Make(edges, width, height, growth));
    const Vec2 pixel{1.f / PageWidth, 1.f / PageHeight}, half{0.5f, 0.5f}; // nothing beyond its own pixels is read
    const Vec2 begin = half, end = Vec2{float(width), float(height)} - half, origin{float(mX), float(mY)};
    mX += width;
    return {mPage,
            {(corner + begin) * (1 / Resolution), (corner + end) * (1 / Resolution)},
            {(origin + begin) * pixel, (origin + end) * pixel}};
}

void GlyphCache::FindPlace(int width, int height) {
    if (mX + width > PageWidth) {
        mX = 0;
        mY += mRowHeight;
        mRowHeight = 0;
    }
    mRowHeight = std::max(mRowHeight, height);
    if (mPage && mY + mRowHeight <= PageHeight) return;
    mPage = Renderer::GetInstance().MakeTexture({PageWidth, PageHeight, {}});
    mX = mY = 0;
    mRowHeight = height;
}

// Distances are found edge by edge, and only for the pixels within reach of each: all pixels would take far longer.
#include "engine/render/DistanceField.h"

#include <algorithm>
#include <cmath>
#include <vector>

namespace {
struct Grid {
    int width, height;
    float reach;
    std::vector<float> squares; // of the distance to the nearest edge
    std::vector<int> turns;     // how the edges wind around what lies to the right of a pixel's left neighbour

    void Add(const DistanceField::Edge& edge) {
        const Vec2 from = edge.from, way = edge.to - from;
        const float part = 1 / (way.x * way.x + way.y * way.y);
        const auto [left, right] = std::minmax(edge.from.x, edge.to.x);
        const auto [bottom, top] = std::minmax(edge.from.y, edge.to.y);
        const int beginX = std::max(0, int(left - reach));
        const int endX = std::min(width, int(right + reach) + 1);
        const int endY = std::min(height, int(top + reach) + 1);
        for (int y = std::max(0, int(bottom - reach)); y < endY; ++y) {
            const float fromY = float(y) + 0.5f - from.y;
            float* const row = &squares[std::size_t(y * width)];
            for (int x = beginX; x < endX; ++x) {
                const float fromX = float(x) + 0.5f - from.x;
                const float t = std::max(0.f, std::min((fromX * way.x + fromY * way.y) * part, 1.f));
                const float dx = fromX - way.x * t, dy = fromY - way.y * t;
                row[x] = std::min(row[x], dx * dx + dy * dy);
            }
        }
    }

    // Notes, for every row of pixels that the edge crosses, where inside and outside change.
    void Turn(const DistanceField::Edge& edge) {
        const bool rises = edge.from.y < edge.to.y;
        const auto& [low, high] = rises ? edge : DistanceField::Edge{edge.to, edge.from};
        const int end = std::min(height, int(std::ceil(high.y - 0.5f)));
        for (int y = std::max(0, int(std::ceil(low.y - 0.5f))); y < end; ++y) {
            const float x = Lerp(low.x, high.x, (float(y) + 0.5f - low.y) / (high.y - low.y));
            const int first = std::max(0, int(std::ceil(x - 0.5f)));
            if (first < width) turns[std::size_t(y * width + first)] += rises ? 1 : -1;
        }
    }
};
} // namespace

Pixels DistanceField::Make(std::span<const Edge> edges, int width, int height, float growth) {
    const std::size_t count = std::size_t(width * height);
    const float reach = outside + growth;
    Grid grid{width, height, reach, std::vector(count, reach * reach), std::vector<int>(count)};
    for (const Edge& edge : edges) {
        grid.Add(edge);
        grid.Turn(edge);
    }
    Pixels pixels{width, height, std::vector<std::uint8_t>(4 * count, 255)};
    for (int y = 0; y < height; ++y) {
        int turns = 0;
        for (int x = 0; x < width; ++x) {
            const std::size_t i = std::size_t(y * width + x);
            turns += grid.turns[i];
            const float distance = std::sqrt(grid.squares[i]) * (turns ? 1.f : -1.f);
            const float value = std::clamp(edge + (distance + growth) * step, 0.f, 1.f);
            pixels.rgba[4 * std::size_t((height - 1 - y) * width + x) + 3] = std::uint8_t(value * 255 + 0.5f);
        }
    }
    return pixels;
}

// Reads the points, and stacks the landscapes.
#include "game/map/level/MapBlocks.h"

#include "engine/Log.h"

#include <algorithm>
#include <sstream>
#include <string>

static constexpr float Heights[MapBlocks::KindCount] = {1280, 1280, 1280, 1280, 1280, 1280, 1280, 1280, 1280, 164};
static constexpr float Sky = 500;        // above the last level
static constexpr float FirstPart = 4020; // of the lowest landscapes, which lie before the first level

MapBlocks::MapBlocks(std::string_view points, int levelCount) {
    ReadPoints(points);
    StackUp(levelCount);
}

void MapBlocks::ReadPoints(std::string_view text) {
    std::istringstream lines{std::string(text)};
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        int kind = -1;
        char sign;
        if (!(words >> kind >> sign) || kind < 0 || kind >= KindCount) continue;
        for (Vec2 point; words >> point.x >> sign >> point.y;) mPoints[kind].push_back(point);
    }
    for (const auto& onKind : mPoints)
        if (onKind.empty()) LogError("a landscape of the map has no level points");
}

// Until one begins beyond the last level. That one is still seen above it.
void MapBlocks::StackUp(int levelCount) {
    int start = 0;
    for (int i = 0; start - ID_Offset < levelCount && i < 500; ++i) {
        const int kind = i % KindCount;
        mBlocks.push_back({kind, start, 0, Heights[kind]});
        start += int(mPoints[kind].size());
    }
    mBlocks.push_back({int(mBlocks.size()) % KindCount, start, 0, Heights[mBlocks.size() % KindCount]});
    float top = 0;
    for (auto block = mBlocks.rbegin(); block != mBlocks.rend(); ++block) {
        block->top = top;
        top -= block->height;
    }
    const float lift = -GetLevelPosition(levelCount - 1).y - Sky;
    for (MapBlock& block : mBlocks) block.top += lift;
    mHeight = -top - FirstPart - lift;
}

Vec2 MapBlocks::GetLevelPosition(int levelIndex) const {
    const int number = levelIndex + ID_Offset;
    const auto isBelow = [](int wanted, const MapBlock& block) { return wanted < block.start; };
    auto block = std::upper_bound(mBlocks.begin(), mBlocks.end(), number, isBelow);
    if (block == mBlocks.begin()) return {};
    --block;
    const auto& points = GetPoints(block->kind);
    const std::size_t place = std::size_t(number - block->start);
    const Vec2 corner = {0, block->top};
    return place < points.size() ? corner + Vec2{0, -block->height / 2} + points[place] : corner;
}

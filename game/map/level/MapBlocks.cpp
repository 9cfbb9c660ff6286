#include "game/map/level/MapBlocks.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/screen/BGImageSize.h"

#include <algorithm>
#include <iterator>
#include <sstream>
#include <string>

static constexpr float Heights[MapBlocks::KindCount] = {1280, 1280, 1280, 1280, 1280, 1280, 1280, 1280, 1280, 164};
static constexpr float Sky = 500;        // above the last level
static constexpr float FirstPart = 4020; // of the lowest landscapes, which lie before the first level

static const Handler findingLandscape(findLandscape, &MapBlocks::GetPlayedLandscape);

MapBlocks& MapBlocks::GetInstance() {
    static MapBlocks instance(ReadPoints(Assets::Read("art/map/points.txt").value_or("")),
                              ReadPoints(Assets::Read("art/map/places.txt").value_or("")));
    return instance;
}

MapBlocks::MapBlocks(Points points, Points places) : mPoints(std::move(points)), mPlaces(std::move(places)) {
    if (std::ranges::any_of(mPoints, [](const auto& ofKind) { return ofKind.empty(); }))
        LogError("a block of the map has no level points");
    StackUp();
}

MapBlocks::Points MapBlocks::ReadPoints(std::string_view table) {
    Points points;
    std::istringstream lines{std::string(table)};
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        int kind = -1;
        char sign;
        if (!(words >> kind >> sign) || kind < 0 || kind >= KindCount) continue;
        for (Vec2 point; words >> point.x >> sign >> point.y;) points[std::size_t(kind)].push_back(point);
    }
    return points;
}

// Stacks blocks until one begins beyond the last level, since that one is still seen above it.
void MapBlocks::StackUp() {
    constexpr int levelCount = ProgressManager::LevelCount;
    int start = 0;
    do {
        AddBlock(start);
        start += int(mPoints[std::size_t(mBlocks.back().kind)].size());
    } while (mBlocks.back().start - ID_Offset < levelCount && mBlocks.size() < 500);
    float top = 0;
    for (auto block = mBlocks.rbegin(); block != mBlocks.rend(); ++block) {
        block->top = top;
        top -= block->height;
    }
    const float lift = -GetLevelPosition(levelCount - 1).y - Sky;
    for (MapBlock& block : mBlocks) block.top += lift;
    mHeight = -top - FirstPart - lift;
}

// The last kind of block is so low that it shares the landscape above it. The game begins on the meadow, in the fourth
// block.
void MapBlocks::AddBlock(int start) {
    static constexpr int landscapes = std::size(Landscapes), first = 3;
    const int index = int(mBlocks.size()), kind = index % KindCount;
    const int seen = index - index / KindCount + landscapes - first;
    mBlocks.push_back({kind, seen % landscapes, seen / landscapes, start, 0, Heights[kind]});
}

const MapBlock& MapBlocks::FindBlock(int levelIndex) const {
    const auto isBelow = [](int wanted, const MapBlock& block) { return wanted < block.start; };
    return *std::prev(std::upper_bound(mBlocks.begin() + 1, mBlocks.end(), levelIndex + ID_Offset, isBelow));
}

Vec2 MapBlocks::GetLevelPosition(int levelIndex) const {
    const MapBlock& block = FindBlock(levelIndex);
    const auto& points = mPoints[std::size_t(block.kind)];
    const std::size_t place = std::size_t(levelIndex + ID_Offset - block.start);
    const Vec2 corner = {0, block.top};
    return place < points.size() ? corner + Vec2{0, -block.height / 2} + points[place] : corner;
}

std::string MapBlocks::GetPlayedLandscape() {
    const LevelInfo* const level = CurrentLevel::mLevelInfo;
    const bool isOnMap =
        level && level->mSeries.empty() && (level->mKind == LevelKind::normal || level->mKind == LevelKind::gold_level);
    return isOnMap ? GetInstance().GetLandscape(level->mIndex) : "";
}

// The strip of landscapes with its 3,550 levels.
#include "game/map/level/MapBlocks.h"

#include "engine/base/Assets.h"
#include "game/app/levels/ProgressManager.h"

#include <gtest/gtest.h>

#include <set>
#include <tuple>

TEST(MapBlocks, GiveEachLevelItsPlaceOnTheRoad) {
    const MapBlocks map(Assets::Read("art/map/points.txt").value(), ProgressManager::LevelCount);
    EXPECT_EQ(map.GetHeight(), 384794);
    EXPECT_EQ(map.GetLevelPosition(0).y + map.GetHeight(), 329);
    EXPECT_EQ(map.GetLevelPosition(ProgressManager::LevelCount - 1).y, -500);
    EXPECT_EQ(map.GetBlocks()[9].start, 107);
    EXPECT_EQ(map.GetBlocks()[10].start, 108);
    for (int level = 1; level < ProgressManager::LevelCount; ++level) {
        const Vec2 step = map.GetLevelPosition(level) - map.GetLevelPosition(level - 1);
        EXPECT_GT(step.y, 0) << level;
        EXPECT_LT(step.Length(), 220) << level;
    }
}

TEST(MapBlocks, NeverShowTheSamePlaceTwice) {
    const MapBlocks& map = MapBlocks::GetInstance();
    EXPECT_STREQ(map.GetLandscape(0), "meadow");
    constexpr int landmarks = 4; // of each landscape
    std::set<std::tuple<int, int, int>> seen;
    for (const MapBlock& block : map.GetBlocks())
        EXPECT_TRUE(seen.insert({block.kind, block.landscape, block.visit % landmarks}).second) << block.start;
}

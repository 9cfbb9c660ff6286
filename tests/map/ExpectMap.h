// What holds for the map, wherever a designer has moved its levels.
#pragma once

#include "game/app/levels/ProgressManager.h"
#include "game/map/level/ZazeMap.h"

#include <gtest/gtest.h>

#include <algorithm>

inline void ExpectLevelsInPlace(const MapBlocks& map) {
    EXPECT_EQ(map.GetLevelPosition(ProgressManager::LevelCount - 1).y, -500);
    EXPECT_GT(map.GetLevelPosition(0).y + map.GetHeight(), 225) << "it lies below the home screen's button";
    for (int level = 1; level < ProgressManager::LevelCount; ++level) {
        const Vec2 at = map.GetLevelPosition(level), step = at - map.GetLevelPosition(level - 1);
        EXPECT_GT(step.y, 0) << level;
        EXPECT_GT(step.Length(), 105) << level;
        EXPECT_LT(std::abs(at.x), 300) << level;
    }
    EXPECT_LT(std::abs(map.GetPoints()[ZazeMap::SnowmanKind][4].y), 65) << "the snowman is shown by way of it";
    for (const Vec2 level : map.GetPoints()[ZazeMap::SnowmanKind])
        EXPECT_GT((level - ZazeMap::SnowmanPlace - Vec2{0, 80}).Length(), 135) << "the snowman hides it";
}

inline void ExpectRoadsRun(const MapBlocks& map) {
    constexpr float step = MapLandscape::PieceLength, width = 80;
    for (std::size_t kind = 0; kind < MapBlocks::KindCount; ++kind) {
        const std::vector<Vec2> way = MapLandscape::MakeRoad(map.GetPoints()[kind], map.GetBlocks()[kind].height);
        for (std::size_t i = 1; i < way.size(); ++i) EXPECT_NEAR((way[i] - way[i - 1]).Length(), step, 2) << kind;
        EXPECT_LT(std::max(std::abs(way[1].x), std::abs(way.end()[-2].x)), 4) << "the next road joins with a notch";
        for (std::size_t i = 6; i < way.size(); ++i)
            for (std::size_t other = 0; other < i - 5; ++other)
                EXPECT_GT((way[i] - way[other]).Length(), width - 2) << kind;
        for (const Vec2 at : way) EXPECT_LT(std::abs(at.x), 322) << kind << " leaves the screen";
        for (const Vec2 level : map.GetPoints()[kind])
            EXPECT_TRUE(std::ranges::any_of(way, [&](Vec2 at) { return (at - level).Length() <= step / 2 + 1; }));
    }
}

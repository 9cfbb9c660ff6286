// The road of the map.
#include "game/map/level/RoadStrip.h"

#include "game/map/level/MapBlocks.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(RoadStrip, LeadsThroughAllLevelsInEvenSteps) {
    constexpr float step = 24, half = 640;
    for (int kind = 0; kind < MapBlocks::KindCount - 1; ++kind) {
        std::vector<Vec2> points = MapBlocks::GetInstance().GetPoints(kind);
        points.insert(points.begin(), {0, -half});
        points.push_back({0, half});
        const std::vector<Vec2> way = MakeWay(points, step);
        EXPECT_EQ(way.front(), points.front());
        EXPECT_EQ(way.back(), points.back());
        for (std::size_t i = 1; i < way.size(); ++i) EXPECT_NEAR((way[i] - way[i - 1]).Length(), step, 1) << kind;
        for (const Vec2 point : points)
            EXPECT_TRUE(std::ranges::any_of(way, [&](Vec2 at) { return (at - point).Length() <= step / 2 + 1; }));
    }
}

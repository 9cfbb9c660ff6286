// The strip of landscapes with its 3,550 levels.
#include "tests/map/ExpectMap.h"

#include <set>
#include <tuple>

TEST(MapBlocks, GiveEachLevelItsPlaceOnTheRoad) {
    const MapBlocks& map = MapBlocks::GetInstance();
    EXPECT_EQ(map.GetBlocks()[9].start, 107);
    EXPECT_EQ(map.GetBlocks()[10].start, 108);
    for (std::size_t i = 1; i < map.GetBlocks().size(); ++i)
        EXPECT_EQ(map.GetBlocks()[i].top - map.GetBlocks()[i].height, map.GetBlocks()[i - 1].top) << i;
    ExpectLevelsInPlace(map);
    for (std::size_t kind = 0; kind + 1 < MapBlocks::KindCount; ++kind)
        EXPECT_GE(map.GetPlaces()[kind].size(), std::size_t(MapLandscape::LandmarkPlaces + MapLandscape::GroupPlaces));
}

TEST(MapBlocks, NeverShowTheSamePlaceTwice) {
    const MapBlocks& map = MapBlocks::GetInstance();
    EXPECT_STREQ(map.GetLandscape(0), "meadow");
    constexpr int landmarks = 4; // of each landscape
    std::set<std::tuple<int, int, int>> seen;
    for (const MapBlock& block : map.GetBlocks())
        EXPECT_TRUE(seen.insert({block.kind, block.landscape, block.visit % landmarks}).second) << block.start;
}

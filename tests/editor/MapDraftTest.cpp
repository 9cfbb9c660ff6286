// Designers move what stands on the map, and can't spoil it.
#include "game/editor/map/MapDraft.h"

#include "engine/base/File.h"
#include "engine/base/Random.h"
#include "tests/map/ExpectMap.h"

#include <unistd.h>

TEST(MapDraft, NoDragSpoilsTheMap) {
    MapBlocks map = MapBlocks::GetInstance();
    MapDraft draft(map);
    Random random(7);
    draft.MoveLevel(ZazeMap::SnowmanKind, 4, ZazeMap::SnowmanPlace + Vec2{0, 80});
    ExpectLevelsInPlace(map);
    for (const float height : {-700.f, 0.f, 700.f}) { // where the levels of every other block crowd
        int moved = 0;
        for (int drag = 0; drag < 1000; ++drag) {
            const int kind = random.Range(0, MapBlocks::KindCount);
            const std::size_t level = std::size_t(random.Range(0, int(map.GetPoints()[std::size_t(kind)].size())));
            const Vec2 before = map.GetPoints()[std::size_t(kind)][level];
            draft.MoveLevel(kind, level, {float(random.Range(-400, 400)), kind % 2 ? height : -height});
            moved += map.GetPoints()[std::size_t(kind)][level] != before;
        }
        EXPECT_GT(moved, 300);
        ExpectLevelsInPlace(map);
        ExpectRoadsRun(map);
    }
}

TEST(MapDraft, WritesOnlyATableThatSaysSomethingElse) {
    const std::filesystem::path folder = testing::TempDir() + "map" + std::to_string(getpid());
    MapBlocks map(MapBlocks::GetInstance().GetPoints(), MapBlocks::ReadPoints("3:  160,-310   -170,190"));
    MapDraft draft(map);
    const std::string places = "# What stands there\n3:  160,-310   -170,190\n";
    WriteFile(folder / "places.txt", places);
    EXPECT_TRUE(draft.Save(folder));
    EXPECT_EQ(ReadFile(folder / "places.txt"), places);
    draft.MovePlace(3, 1, {-150.4f, 200});
    EXPECT_FALSE(draft.IsSaved());
    EXPECT_TRUE(draft.Save(folder));
    EXPECT_TRUE(draft.IsSaved());
    EXPECT_EQ(ReadFile(folder / "places.txt"), "# What stands there\n3: 160,-310 -150,200\n");
    std::filesystem::remove_all(folder);
}

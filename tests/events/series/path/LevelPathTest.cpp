// How many levels it takes to each chest on the way.
#include "game/events/series/path/LevelPath.h"

#include "tests/app/AppTest.h"

struct LevelPathTest : AppTest {
    LevelPath& Open(const char* name, const char* time, int from) {
        LevelPath& path = *FindEvent<LevelPath>(name);
        path.GetRow().unlockLevel = 0;
        Reach(from);
        SetTime(time);
        path.CheckExpiry();
        path.TryOpen();
        return path;
    }
};

TEST_F(LevelPathTest, PaysEachChestInItsTurn) {
    LevelPath& path = Open("MotherDayPushLvManager", "2020-10-24 12:00:00", 100);
    Reach(102);
    EXPECT_FALSE(path.CanClaimPrize());
    Store::Get().SetInt("qv_KeyGetPrizeCount_MotherDayPushLvManager", -2); // damaged
    Reach(109);                                                            // two at once
    EXPECT_EQ(path.ClaimPrize().InfiniteLifeMinutes, 60);
    EXPECT_EQ(path.ClaimPrize().HammerNum, 1);
    EXPECT_TRUE(path.ClaimPrize().IsEmpty());
    Reach(1000);
    while (path.CanClaimPrize()) path.ClaimPrize();
    EXPECT_EQ(path.GetPrizeCount(), 9);
}

// It has 25 places after the first, and a chest stands at every third.
TEST_F(LevelPathTest, TheFlagGoesOnWithEverySecondLevel) {
    const LevelPath& path = Open("MotherDayPushLvManager", "2020-10-24 12:00:00", 100);
    for (const auto& [gone, place] :
         {std::pair(-1, 0), {2, 0}, {3, 1}, {4, 1}, {5, 2}, {8, 3}, {9, 4}, {50, 24}, {51, 25}, {80, 25}}) {
        Reach(100 + gone);
        EXPECT_FLOAT_EQ(path.GetProgress(), place == 0 ? 0 : 1 + float(place - 1) / 3) << gone;
    }
}

TEST_F(LevelPathTest, IsShorterForWhoHasComeFar) {
    LevelPath& path = Open("EasterPushLvManager", "2021-03-30 12:00:00", 1399);
    EXPECT_EQ(path.GetTarget(2), 1499);
    Reach(1423);
    EXPECT_TRUE(path.CanClaimPrize()); // level 1424 comes next
    Store::Get().OpenInMemory();
    EXPECT_EQ(Open("EasterPushLvManager", "2021-03-30 12:00:00", 1400).GetTarget(0), 1410);
}

// What is collected for won levels, and what it earns.
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/pumpkins/HallowCollectManager.h"
#include "game/events/collect/snowman/SnowmanManager.h"
#include "game/events/collect/tree/PlantTreeManager.h"
#include "tests/app/AppTest.h"

#include <array>

struct CollectTest : AppTest {
    void EnterMap(DatedEvent& event, const char* time) {
        event.GetRow().unlockLevel = 0;
        SetTime(time);
        event.CheckExpiry();
        event.TryOpen();
        event.ResetDailyPopCount();
    }
};

TEST_F(CollectTest, KeysComeAtWeekendsThatGrowWithTheLevel) {
    const struct {
        int level;
        const char* start;
        int minutes; // 0 when nothing starts
    } cases[] = {
        {39, "2026-01-03 10:00:30", 0},     {40, "2026-01-03 10:00:30", 839}, {80, "2026-01-04 10:00:00", 0},
        {250, "2026-01-03 12:00:00", 2159}, {250, "2026-01-02 12:00:00", 0},  {600, "2026-01-02 00:00:00", 4319},
        {600, "2019-12-21 10:00:00", 0},
    };
    KeyActivityManager& keys = KeyActivityManager::GetInstance();
    for (const auto& [from, start, minutes] : cases) {
        Store::Get().OpenInMemory();
        Reach(from);
        SetTime(start);
        keys.TryOpen();
        EXPECT_EQ(std::max(keys.GetRemainingSeconds(), 0), minutes * 60) << from << " " << start;
    }
}

TEST_F(CollectTest, TenKeysWaitForTheirChestAndNineAreLost) {
    KeyActivityManager& keys = KeyActivityManager::GetInstance();
    Reach(300);
    for (const int won : {9, 10}) {
        Store::Get().OpenInMemory();
        SetTime("2026-01-03 12:00:00");
        keys.TryOpen();
        for (int i = 0; i < won; ++i) keys.AddLevelWin();
        SetTime("2026-01-05 12:00:00");
        keys.Init(); // the next start of the game
        EXPECT_EQ(keys.CanClaimPrize(), won == 10);
    }
    EXPECT_EQ(keys.ClaimPrize().Coins, 150);
    EXPECT_TRUE(keys.ClaimPrize().IsEmpty());
}

TEST_F(CollectTest, KeysComeUntilSundayNightAlsoFurtherWest) {
    KeyActivityManager& keys = KeyActivityManager::GetInstance();
    Reach(300);
    SetTime("2026-01-03 12:00:00");
    keys.TryOpen();
    SetTime("2026-01-03 11:10:00");
    keys.CheckExpiry();
    SetTime("2026-01-04 23:58:00");
    EXPECT_EQ(keys.GetRemainingSeconds(), 60);
}

TEST_F(CollectTest, SnowballsBeyondAStageCountForTheNext) {
    SnowmanManager& snowman = SnowmanManager::GetInstance();
    Reach(500);
    EnterMap(snowman, "2020-12-22 12:00:00");
    for (int i = 0; i < 10; ++i) snowman.AddLevelWin();
    EXPECT_EQ(snowman.ClaimStagePrize().Coins, 15);
    EXPECT_EQ(snowman.ClaimStagePrize().Coins, 25);
    EXPECT_EQ(snowman.GetProgress(), 2);
    Reach(1100); // from here on the stages are shorter
    EXPECT_EQ(snowman.GetStageTarget(), 8);
}

TEST_F(CollectTest, AnOctoberPrizeClaimedInJanuaryLeavesTheNewYearOpen) {
    HallowCollectManager& pumpkins = HallowCollectManager::GetInstance();
    EnterMap(pumpkins, "2025-10-31 12:00:00");
    for (int i = 0; i < 10; ++i) pumpkins.AddLevelWin();
    EnterMap(pumpkins, "2026-01-10 12:00:00");
    EXPECT_EQ(pumpkins.ClaimStagePrize().Coins, 100);
    EXPECT_FALSE(pumpkins.IsValid());
    EnterMap(pumpkins, "2025-11-01 12:00:00");
    EXPECT_FALSE(pumpkins.IsValid());
    EnterMap(pumpkins, "2026-10-31 12:00:00");
    EXPECT_TRUE(pumpkins.IsValid());
}

TEST_F(CollectTest, TheTreeGrowsOnceADayAndPaysWhenItsTimeIsOver) {
    PlantTreeManager& tree = PlantTreeManager::GetInstance();
    for (const char* day : {"2021-03-06 09:00:00", "2021-03-07 09:00:00"}) {
        EnterMap(tree, day);
        EXPECT_FALSE(tree.CanWater());
        for (int i = 0; i < 6; ++i) tree.AddLevelWin();
        tree.Water();
        tree.Water();
    }
    EXPECT_EQ(tree.GetTreeProgress(), 2);
    EXPECT_FALSE(tree.CanClaimPrize());
    EnterMap(tree, "2021-03-29 09:00:00");
    EXPECT_EQ(tree.ClaimPrize(), 100);
    EXPECT_FALSE(tree.IsValid());
}

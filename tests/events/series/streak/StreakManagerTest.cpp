// A day's streak, its prize, and midnight between them.
#include "game/events/series/streak/StreakManager.h"

#include "tests/app/AppTest.h"

struct StreakManagerTest : AppTest {
    StreakManagerTest() {
        manager.GetRow().unlockLevel = 0;
        EnterMap("2020-10-26 10:00:00");
    }

    void EnterMap(const char* time) {
        SetTime(time);
        manager.CheckExpiry();
        manager.TryOpen();
    }
    void Win(int levels) {
        for (; levels > 0; --levels) manager.AddLevelWin();
    }

    StreakManager& manager = *FindEvent<StreakManager>("SeriesPushLvManager");
};

TEST_F(StreakManagerTest, FiveWinsInARowEarnOnePrize) {
    Win(4);
    manager.OnLevelFailed();
    EXPECT_EQ(manager.GetProgress(), 0);
    EXPECT_TRUE(manager.ClaimPrize().IsEmpty());

    Win(5);
    manager.OnLevelFailed(); // a complete streak stays
    const int coins = player.Gold;
    EXPECT_EQ(manager.ClaimPrize(), StreakManager::StreakPrize);
    EXPECT_EQ(player.Gold, coins + 100);
    EXPECT_TRUE(players.HasInfiniteLives());
    Win(5);
    EXPECT_TRUE(manager.ClaimPrize().IsEmpty());
}

TEST_F(StreakManagerTest, APrizeWaitsPastMidnightAndANewStreakDoesnt) {
    Win(5);
    EnterMap("2020-10-27 10:00:00");
    EXPECT_TRUE(manager.HasPrizeWaiting());
    EXPECT_EQ(manager.GetRemainingSeconds(), -1);
    manager.ClaimPrize();
    EXPECT_FALSE(manager.IsValid());
    EnterMap("2020-10-27 10:00:01");
    EXPECT_TRUE(manager.IsValid());
    Win(3);
    EnterMap("2020-10-28 10:00:00");
    EXPECT_EQ(manager.GetProgress(), 0);
}

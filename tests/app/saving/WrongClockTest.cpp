// A phone whose clock was ahead for a while, and then right again.
#include "game/app/boot/LoadScene.h"
#include "game/map/entry/MapRefresh.h"
#include "tests/app/AppTest.h"

struct WrongClockTest : AppTest {
    void Visit(const char* time) { // starts the game, and enters the map
        SetTime(time);
        onStart();
        RefreshFeatures();
    }
};

TEST_F(WrongClockTest, HoldsUpNoEventAndGivesNoYearOfLives) {
    for (const char* ahead : {"2027-04-10 10:00:00", "2026-03-28 10:00:00"}) {
        Store::Get().OpenInMemory();
        Visit("2026-03-06 10:00:00");
        Reach(600);
        player.Live = 5;
        players.Save();
        Visit("2026-03-07 10:00:00");
        Visit(ahead);
        players.AddInfiniteLifeHours(2);
        Visit("2026-03-08 10:00:00");
        EXPECT_FALSE(players.HasInfiniteLives());
        EXPECT_LE(Ask<int>("FreeRewardManager.GetLockSeconds"), 5 * 60) << ahead;
        Visit("2026-03-14 10:00:00");
        for (const char* event : {"EveryDayActivityManager", "KeyActivityManager"}) {
            const int left = Ask<int>(std::string(event) + ".GetRemainingSeconds");
            EXPECT_GT(left, 3600) << event << ", " << ahead;
            EXPECT_LT(left, 3 * 86400) << event << ", " << ahead;
        }
        EXPECT_LE(Ask<int>("PiggyBankManager.GetRemainingSeconds"), 7 * 86400) << ahead;
    }
}

TEST_F(WrongClockTest, AnEmptyBatteryTakesNothing) {
    for (const char* time : {"2026-03-07 10:00:00", "2026-03-07 11:00:00"}) {
        Visit(time);
        Reach(600);
    }
    Tell("WeekSignManager.OnCashTrackBought");
    Tell("PiggyBankManager.AddCoins", 300);
    Tell("StarCollectActivityManager.AddStars", 9);
    Tell("KeyActivityManager.AddLevelWin");
    Visit("2015-01-01 00:05:00");
    Visit("2026-03-07 12:00:00");
    EXPECT_FALSE(Ask<bool>("WeekSignManager.IsWeekOver"));
    EXPECT_EQ(Ask<int>("PiggyBankManager.GetSavedCoins"), 300);
    EXPECT_EQ(Ask<int>("KeyActivityManager.GetProgress"), 1);
    EXPECT_EQ(Store::Get().GetInt("qv_KeyProgress_StarCollectActivityManager"), 9);
}

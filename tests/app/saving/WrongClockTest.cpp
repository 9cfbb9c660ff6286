// A phone whose clock was ahead for a while, and then right again.
#include "game/app/boot/LoadScene.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/daily/sign/WeekSignManager.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/map/entry/MapRefresh.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "tests/app/AppTest.h"

// Each test plays a short diary of starts at set dates, one of them wrong, and then checks what
// the managers make of the right time. Visit is the step they share: it sets the clock before the
// start, so that launch and map entry both see that date. The store is kept from one visit to the
// next, which is how a wrong date can reach a later one.
struct WrongClockTest : AppTest {
    void Visit(const char* time) { // starts the game, and enters the map
        SetTime(time);
        onStart();
        RefreshFeatures();
    }
};

TEST_F(WrongClockTest, HoldsUpNoEventAndGivesNoYearOfLives) {
    for (const char* ahead : {"2027-04-10 10:00:00", "2026-03-28 10:00:00"}) {
        // Each date begins with an empty store, or the second would inherit what the first left
        // behind.
        Store::Get().OpenInMemory();
        Visit("2026-03-06 10:00:00");
        Reach(600);
        player.Live = 5;
        players.Save();
        Visit("2026-03-07 10:00:00");
        Visit(ahead);
        // Granted on the wrong day, two hours end at noon of that day. Back on 8 March that is
        // still weeks or a year off, yet no infinite lives may remain.
        players.AddInfiniteLifeHours(2);
        Visit("2026-03-08 10:00:00");
        EXPECT_FALSE(players.HasInfiniteLives());
        EXPECT_LE(FreeRewardManager::GetInstance().GetLockSeconds(), 5 * 60) << ahead;
        Visit("2026-03-14 10:00:00");
        for (const int left : {EveryDayActivityManager::GetInstance().GetRemainingSeconds(),
                               KeyActivityManager::GetInstance().GetRemainingSeconds()}) {
            EXPECT_GT(left, 3600) << ahead;
            EXPECT_LT(left, 3 * 86400) << ahead;
        }
        EXPECT_LE(PiggyBankManager::GetInstance().GetRemainingSeconds(), 7 * 86400) << ahead;
    }
}

TEST_F(WrongClockTest, AnEmptyBatteryTakesNothing) {
    for (const char* time : {"2026-03-07 10:00:00", "2026-03-07 11:00:00"}) {
        Visit(time);
        Reach(600);
    }
    WeekSignManager::GetInstance().OnCashTrackBought();
    PiggyBankManager::GetInstance().AddCoins(300);
    FindEvent<StarTournament>("StarCollectActivityManager")->Add(9);
    KeyActivityManager::GetInstance().AddLevelWin();
    // The clock falls back to 2015 for one start. The next is only an hour after the last right
    // one, so week, coins, keys and stars must all still stand.
    Visit("2015-01-01 00:05:00");
    Visit("2026-03-07 12:00:00");
    EXPECT_FALSE(WeekSignManager::GetInstance().IsWeekOver());
    EXPECT_EQ(PiggyBankManager::GetInstance().GetSavedCoins(), 300);
    EXPECT_EQ(KeyActivityManager::GetInstance().GetProgress(), 1);
    EXPECT_EQ(Store::Get().GetInt("qv_KeyProgress_StarCollectActivityManager"), 9);
}

// A phone whose clock was a year ahead for a while, and then right again.
#include "game/app/boot/StartOrder.h"
#include "game/map/entry/MapRefresh.h"
#include "tests/app/AppTest.h"

struct WrongClockTest : AppTest {
    void Visit(const char* time) { // starts the game, and enters the map
        DateTime::SetNow(*DateTime::Parse(time));
        TellAll(StartOrder);
        TellAll(MapRefresh);
    }
};

TEST_F(WrongClockTest, HoldsUpNoEventAndGivesNoYearOfLives) {
    ProgressManager::GetInstance().SetStars(599, 3);
    player.Live = 5;
    players.Save();
    Visit("2026-03-07 10:00:00");
    Visit("2027-04-10 10:00:00");
    players.AddInfiniteLifeHours(2);
    Visit("2026-03-08 10:00:00");
    EXPECT_FALSE(players.HasInfiniteLives());
    Visit("2026-03-14 10:00:00");
    for (const char* event : {"EveryDayActivityManager", "KeyActivityManager", "StarCollectActivityManager"}) {
        const int left = Ask<int>(std::string(event) + ".GetRemainingSeconds");
        EXPECT_GT(left, 3600) << event;
        EXPECT_LT(left, 3 * 86400) << event;
    }
}

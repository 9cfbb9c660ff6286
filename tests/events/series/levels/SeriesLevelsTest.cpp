// A series from its first level to its last prize, with a restart between.
#include "game/events/series/levels/SeriesLevels.h"

#include "tests/app/AppTest.h"

struct SeriesLevelsTest : AppTest {
    SeriesLevels& Open(const char* name, const char* time) {
        SeriesLevels& series = *FindEvent<SeriesLevels>(name);
        series.GetRow().unlockLevel = 0;
        series.Init();
        SetTime(time);
        series.TryOpen();
        return series;
    }
};

TEST_F(SeriesLevelsTest, PaysOnceForEveryFifthLevel) {
    SeriesLevels& series = Open("MotherDayCopyManager", "2021-03-16 12:00:00");
    EXPECT_TRUE(series.GetLevel(0)->mUnlocked);
    EXPECT_FALSE(series.GetLevel(1)->mUnlocked);
    for (int level = 0; level < 4; ++level) series.SetLevelStars(level, 2);
    EXPECT_FALSE(series.CanClaimPrize());
    series.SetLevelStars(4, 3);
    series.SetLevelStars(4, 1); // a worse try takes nothing away
    series.Init();              // the next start of the game
    EXPECT_EQ(series.GetLevel(4)->mStars, 3);
    EXPECT_EQ(series.GetCurrentIndex(), 5);

    const int coins = player.Gold;
    EXPECT_FALSE(series.IsPrizeTaken(4));
    EXPECT_EQ(series.ClaimPrize().Coins, 100);
    EXPECT_TRUE(series.ClaimPrize().IsEmpty());
    EXPECT_EQ(player.Gold, coins + 100);
    EXPECT_TRUE(series.IsPrizeTaken(4));
    EXPECT_FALSE(series.IsPrizeTaken(9));
    EXPECT_TRUE(series.IsValid());
}

TEST_F(SeriesLevelsTest, EndsWithItsOnlyPrizeAndSurvivesDamage) {
    Store::Get().SetString("qv_KeyStarNum_SummerDayCopyManager", "3,x,2,,1,9999999999,");
    SeriesLevels& series = *FindEvent<SeriesLevels>("SummerDayCopyManager");
    series.Init();
    EXPECT_EQ(series.GetLevel(1)->mStars, 0);
    EXPECT_EQ(series.GetCurrentIndex(), 5);

    Open("SummerDayCopyManager", "2020-07-04 12:00:00");
    EXPECT_EQ(series.GetCurrentIndex(), 0); // it begins anew
    series.SetLevelStars(9, 1);
    EXPECT_EQ(series.ClaimPrize().Coins, 500);
    EXPECT_FALSE(series.IsValid());
}

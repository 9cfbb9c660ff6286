// What a prize gives, and how a popup lists it.
#include "game/app/player/Prize.h"

#include "tests/app/AppTest.h"

struct PrizeTest : AppTest {};

TEST_F(PrizeTest, GivesAllThatIsInItAndListsIt) {
    Prize prize{.Coins = 20, .RandomPosBomb = 2, .HammerNum = 1};
    prize += MakePrize(PrizeType::live_Infinite, 90);
    prize += MakePrize(PrizeType::gold, 5);
    const int coins = player.Gold, bombs = player.RandomPosBomb, hammers = player.HammerNum;
    GrantPrize(prize);
    EXPECT_EQ(player.Gold, coins + 25);
    EXPECT_EQ(player.RandomPosBomb, bombs + 2);
    EXPECT_EQ(player.HammerNum, hammers + 1);
    EXPECT_EQ(players.GetInfiniteLifeEndTime(), DateTime::Now().AddSeconds(90 * 60));

    std::string lines;
    for (const RewardItem& line : ListPrize(prize, LifeTime::largestUnit))
        lines += line.IconName + " " + line.CountText + " ";
    EXPECT_EQ(lines, "coin 25 booster_bomb 2 tool_hammer 1 heart_timed 1H ");
    EXPECT_EQ(ListPrize({.InfiniteLifeMinutes = 45}, LifeTime::largestUnit)[0].CountText, "45m");
    EXPECT_EQ(ListPrize({.InfiniteLifeMinutes = 2880}, LifeTime::largestUnit)[0].CountText, "2D");
}

TEST_F(PrizeTest, ACapOnLivesTakesNoneAway) {
    player.Live = 4;
    GrantPrize({.Lives = 3}, LifeCap::five);
    EXPECT_EQ(player.Live, 5);
    GrantPrize({.Lives = 3});
    EXPECT_EQ(player.Live, 8);
    GrantPrize({.Lives = 1}, LifeCap::five);
    EXPECT_EQ(player.Live, 8);
}

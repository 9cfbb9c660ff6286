// A day's gifts: one free, two for a video, and all three different.
#include "game/events/series/gifts/GiftManager.h"

#include "tests/app/AppTest.h"

struct GiftManagerTest : AppTest {
    GiftManager& eggs = *FindEvent<GiftManager>("EasterEggManager");

    void EnterMap(const char* time) {
        SetTime(time);
        eggs.CheckExpiry();
        eggs.TryOpen();
    }
};

TEST_F(GiftManagerTest, GivesOnePrizeAndTwoMoreForAVideo) {
    for (const char* day : {"2021-03-29 09:00:00", "2021-03-30 09:00:00", "2021-03-31 09:00:00"}) {
        EnterMap(day);
        std::vector<Prize> prizes = eggs.ClaimPrizes();
        ASSERT_EQ(prizes.size(), 1u);
        const std::vector<Prize> more = eggs.ClaimPrizes();
        ASSERT_EQ(more.size(), 2u);
        EXPECT_FALSE(prizes[0] == more[0] || prizes[0] == more[1] || more[0] == more[1]);
        EXPECT_TRUE(eggs.ClaimPrizes().empty());
        EXPECT_FALSE(eggs.IsValid());
    }
}

TEST_F(GiftManagerTest, AClockThatGoesToAndFroBringsNoDayTwice) {
    EnterMap("2021-04-05 09:00:00");
    EXPECT_EQ(eggs.ClaimPrizes().size(), 1u);
    EnterMap("2021-03-30 09:00:00");
    EXPECT_EQ(eggs.ClaimPrizes().size(), 2u); // the rest of that day's
    EnterMap("2021-04-05 09:00:00");
    EXPECT_TRUE(eggs.ClaimPrizes().empty());
}

// Wheels stop on what was paid for, each slot as often as it should, and a spin is never lost.
#include "game/daily/wheels/LuckDrawManager.h"
#include "game/daily/wheels/PaidSpin.h"
#include "game/daily/wheels/SpinMotion.h"
#include "game/daily/wheels/TurnTableManager.h"
#include "tests/app/WindowTest.h"

#include <array>
#include <cmath>

// Turns one wheel again and again and checks each tick of its way, so that every spin starts from
// the angle where the last one stopped.
TEST(SpinMotionTest, AlwaysStopsOnTheDrawnSlot) {
    for (const float offset : {1.f, 1.5f}) {
        SpinMotion motion(offset); // each spin sets off from where the last one ended
        for (int spin = 0; spin < 50000; ++spin) {
            // Steps of five through eight slots visit all of them: 0, 5, 2, 7, 4, 1, 6, 3.
            const int slot = spin * 5 % 8;
            motion.Start(slot, 600 + float(spin % 201));
            int ticks = 1;
            float slowly = 0; // below 150 degrees a second at the end
            for (float angle = motion.GetAngle(); !motion.Advance(1 / 60.f) && ticks < 6000; ++ticks) {
                // The way turned in this tick. Adding 360 before fmod keeps it positive when the
                // angle passes a full turn. At 60 ticks a second, 2.5 degrees are the 150 a second
                // named above, and the first 60 ticks are left out because the wheel is still
                // getting going.
                const float step = std::fmod(motion.GetAngle() - std::exchange(angle, motion.GetAngle()) + 360, 360.f);
                if (ticks > 60 && step < 2.5f) slowly += step;
            }
            // Only slot 7 with offset 1.5 lies beyond a full turn: 8.5 * 45 = 382.5, which is 22.5
            // degrees too far. The wheel has to cover these slowly as well.
            ASSERT_GT(slowly, (float(slot) + offset) * 45 > 360 ? 22 : 0)
                << "a slot beyond a full turn isn't hit at once";
            ASSERT_GT(ticks, 200);
            ASSERT_LT(ticks, 3000) << spin;
            ASSERT_FLOAT_EQ(motion.GetAngle(), std::fmod((float(slot) + offset) * 45, 360.f)) << spin;
        }
    }
}

struct WheelsTest : WindowTest {
    using Shares = std::array<int, 8>;

    // Draws 100000 times and allows five standard deviations of the binomial distribution. For a
    // share of 10 in 100 that is 10000 expected, a deviation of about 95 and so a margin of some
    // 474, which chance hardly ever exceeds.
    template <class Draw>
    static void ExpectShares(const Draw& draw, const Shares& shares, int sum) {
        static constexpr int spins = 100000;
        Shares drawn{};
        for (int spin = 0; spin < spins; ++spin) ++drawn[std::size_t(draw())];
        for (std::size_t slot = 0; slot < shares.size(); ++slot) {
            const double part = double(shares[slot]) / sum, deviation = std::sqrt(spins * part * (1 - part));
            EXPECT_NEAR(drawn[slot], spins * part, 5 * deviation) << slot;
        }
    }

    TurnTableManager& wheel = TurnTableManager::GetInstance();
};

TEST_F(WheelsTest, EachSlotComesAsOftenAsItShould) {
    ExpectShares([&] { return wheel.PickSlot(); }, {4, 10, 10, 16, 10, 30, 10, 10}, 100);
    // These shares add up to 99, so the sum is passed along instead of taken as 100.
    ExpectShares([] { return LuckDrawManager::PickPrizeSlot(); }, {1, 24, 15, 15, 15, 10, 10, 9}, 99);
}

TEST_F(WheelsTest, AfterThreeVideosEachOneWaitsAndSixAreEnough) {
    EXPECT_LE(wheel.GetAdCooldownSeconds(), 0); // a new player has never watched one
    wheel.ResetIfNewDay();
    for (int spin = 1; spin <= 6; ++spin) {
        EXPECT_FALSE(wheel.IsAdLimitReached());
        wheel.BookSpin(SpinSource::ads);
        wheel.GrantSlot(0);
        wheel.ResetIfNewDay();
        // The first two videos bring no wait, and from the third on it is half an hour, which the
        // Wait below lets pass.
        EXPECT_EQ(wheel.GetAdCooldownSeconds(), spin < 3 ? 0 : 1800) << spin;
        Wait(1800);
    }
    EXPECT_EQ(player.Gold, 100 + 6 * 500);
    wheel.ResetIfNewDay();
    EXPECT_TRUE(wheel.IsAdLimitReached());
    Wait(24 * 3600);
    wheel.ResetIfNewDay();
    EXPECT_FALSE(wheel.IsAdLimitReached());
}

TEST_F(WheelsTest, TheWindowSaysHowLongTheNextVideoWaits) {
    StartAdverts();
    wheel.ResetIfNewDay();
    Object& window = Open("TurnTableWindow");
    const auto offers = [&](const char* label) {
        // Booking alone counts as a video spin, without the wheel turning. The first three start
        // the half hour, and the window shows it a second later. The next three reach the limit of
        // six, so there is no time to show and only the spin for coins is left.
        for (int spin = 0; spin < 3; ++spin) wheel.BookSpin(SpinSource::ads);
        Run(1.1f);
        return Says(window, label);
    };
    EXPECT_TRUE(Says(window, "Free spin"));
    EXPECT_TRUE(offers("29:59"));
    EXPECT_FALSE(Says(window, "Free spin"));
    EXPECT_FALSE(offers("29:59")) << "six are enough";
    EXPECT_TRUE(Says(window, "Spin!"));
}

TEST_F(WheelsTest, ATicketLeavesTheVideoSpinWhichComesOnceUntilTheWindowOpensAgain) {
    StartAdverts();
    LuckDrawManager& draw = LuckDrawManager::GetInstance();
    draw.GetRow().unlockLevel = 0;
    SetTime("2021-07-03 10:00:00");
    draw.TryOpen();
    draw.SetTicketCount(1);
    Object& window = Open("LuckDrawWindow");
    std::string fromTheLeft;
    for (const Text* text : window.GetAll<Text>())
        if (text->text == "Spin!" || text->text == "Free") fromTheLeft += text->text;
    EXPECT_EQ(fromTheLeft, "Spin!Free");
    // The ticket is used up by this spin, and the video spin is still on offer afterwards.
    Tap(window, "Spin!");
    Run(60);
    PanelHelper::Close("MultiItemGetWindow");
    EXPECT_EQ(draw.GetTicketCount(), 0);
    Tap(window, "Free");
    Run(60);
    // An hour is longer than the wait between two videos, yet the open window doesn't offer
    // another one, even after a further spin with a ticket.
    Wait(3600);
    draw.SetTicketCount(1);
    Tap(window, "Spin!");
    Run(60);
    EXPECT_FALSE(Says(window, "Free"));
}

TEST_F(WheelsTest, AHiddenWheelPaysAtOnceAndTurnsAgainLater) {
    player.Gold = 100;
    Object& window = Open("TurnTableWindow");
    Tap(window, "Spin!");
    Run(1);
    EXPECT_EQ(player.Gold, 50);
    // The prize may be coins, lives or a booster, so the coins are checked by themselves and the
    // rest as a sum. Closing the window while the wheel turns must pay at once, without a window
    // for the prize.
    const int before =
        player.Live + player.RandomPosRocket + player.RandomPosBomb + player.HammerNum + player.FerrisWheelNum;
    PanelHelper::Close("TurnTableWindow");
    const int after =
        player.Live + player.RandomPosRocket + player.RandomPosBomb + player.HammerNum + player.FerrisWheelNum;
    EXPECT_TRUE(player.Gold > 50 || after > before);
    EXPECT_FALSE(PanelHelper::IsShown("ItemGetWindow"));

    player.Gold = 50;
    Tap(Open("TurnTableWindow"), "Spin!");
    EXPECT_EQ(player.Gold, 0);
    Run(60);
    EXPECT_TRUE(PanelHelper::IsShown("ItemGetWindow"));
    TapClose(window); // the buttons are back
}

TEST_F(WheelsTest, ASpinThatTheEndOfTheGameCutsOffBringsItsPrizeAtTheNextStart) {
    Tap(Open("TurnTableWindow"), "Spin!");
    Run(1);
    // Managers are loaded anew, as at a start of the game, and then the spin that was paid for is
    // handed out.
    const auto startAgain = [&] { // gives all that the player has
        LoadManagers();
        PaidSpin::HandOut();
        return player.Gold + player.Live + player.RandomPosRocket + player.RandomPosBomb + player.HammerNum +
               player.FerrisWheelNum;
    };
    // 50 coins are left after paying, with five lives and four boosters. The first start adds the
    // prize, and the second must add nothing more.
    const int before = 50 + 5 + 4, after = startAgain();
    EXPECT_GT(after, before);
    EXPECT_EQ(startAgain(), after);
}

TEST_F(WheelsTest, AVideoPaysAlsoWhileTheWheelTurnsForCoins) {
    StartAdverts();
    answers.delay = 1;
    player.Gold = 50;
    Object& window = Open("TurnTableWindow");
    Run(0.5f);
    // The video takes a second to answer, and meanwhile the wheel is set off for coins. When the
    // answer comes the wheel is taken, but the video is still counted and its prize shown.
    Tap(window, "Free spin");
    Tap(window, "Spin!");
    Run(2);
    EXPECT_EQ(Store::Get().GetInt("pimMap_KeyAdsCountInDay_TurnTable"), 1);
    EXPECT_TRUE(PanelHelper::IsShown("ItemGetWindow"));
}

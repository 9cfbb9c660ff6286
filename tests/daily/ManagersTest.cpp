// Which daily gifts may be claimed when, also by players who come late, turn back their clock or find odd values in
// their store.
#include "game/app/levels/CurrentLevel.h"
#include "game/daily/chests/WinPrize.h"
#include "game/daily/gifts/FaceBookPrize.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/sign/WeekSignManager.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/daily/wheels/LuckDrawManager.h"
#include "tests/app/AppTest.h"

// Each test moves the clock by hand and asks a manager what may be claimed at that moment. The
// player starts at level 30. The destructor clears the current level because a test may have
// pointed it at a local variable, which is gone by then.
struct DailyManagersTest : AppTest {
    DailyManagersTest() { Reach(30); }
    ~DailyManagersTest() override { CurrentLevel::mLevelInfo = nullptr; }
};

TEST_F(DailyManagersTest, SignInWaitsForTheSecondVisitAndTheSecondEntry) {
    SevenDayPrize& sign = SevenDayPrize::GetInstance();
    sign.Init();
    for (int entry = 0; entry < 3; ++entry) sign.AddMapEntryCount();
    EXPECT_FALSE(sign.CanSignToday());
    Wait(86400);
    EXPECT_FALSE(sign.CanSignToday()) << "it still runs for the first time";
    Wait(-86400);
    // A second Init stands for a second start of the game. The three entries from before still
    // count, so no further one is needed.
    sign.Init();
    EXPECT_TRUE(sign.CanSignToday());
    // Level nine is too early for signing in, and level ten is enough for the claims below.
    Reach(9);
    EXPECT_FALSE(sign.CanSignToday());
    Reach(10);

    // The first three entries count as claimed days, and the unreadable fourth doesn't, so today
    // is the fourth gift, at index 3.
    Store::Get().SetString("pimMap_KeyPrizeRateStatus", "1,2,1,oops,");
    EXPECT_EQ(sign.GetTodayIndex(), 3);
    EXPECT_EQ(sign.ClaimToday(2), Prize{.Coins = 100});
    EXPECT_TRUE(sign.ClaimToday(1).IsEmpty()); // once a day
    // Turning the clock back a day doesn't open the claim again.
    Wait(-86400);
    EXPECT_FALSE(sign.CanSignToday());
    // The first wait makes up for the day that was turned back. Later ones skip a day each, which
    // doesn't start the row anew. With the four gifts before, these three make seven, so the index
    // is -1 until the next day begins again at 0.
    for (int day = 0; day < 3; ++day) {
        Wait(2 * 86400);
        EXPECT_TRUE(sign.CanSignToday());
        sign.ClaimToday(1);
    }
    EXPECT_EQ(sign.GetTodayIndex(), -1);
    Wait(86400);
    EXPECT_TRUE(sign.CanSignToday());
    EXPECT_EQ(sign.GetTodayIndex(), 0);
}

TEST_F(DailyManagersTest, WhoHasWonAllLevelsPlaysForHisGift) {
    Reach(ProgressManager::LevelCount);
    SevenDayPrize& sign = SevenDayPrize::GetInstance();
    sign.Init();
    sign.Init();
    sign.AddMapEntryCount();
    EXPECT_FALSE(sign.CanSignToday());
    sign.AddMapEntryCount(); // levels can be played again
    EXPECT_TRUE(sign.CanSignToday());
}

TEST_F(DailyManagersTest, ThePassIsWorthItsWeek) {
    WeekSignManager& pass = WeekSignManager::GetInstance();
    // The order is that of entering the map: an old week is settled first, then a new one may
    // open, and only then is the day signed.
    const auto enterMap = [&](const char* time) {
        SetTime(time);
        pass.CheckExpiry();
        pass.TryOpen();
        pass.SignToday();
    };
    // The purchase has to be kept until a week opens, since the paid gift of the first day is
    // claimed below.
    pass.OnCashTrackBought();        // before the map was ever entered
    enterMap("2026-01-03 12:00:00"); // a Saturday
    enterMap("2026-01-03 13:00:00");
    EXPECT_EQ(pass.GetSignProgress(), 1);
    // From 13:00 on Saturday to the last second of Sunday: eleven hours, a whole day, less one
    // second. The two entries on that Saturday count as one day.
    EXPECT_EQ(pass.GetRemainingSeconds(), 86400 + 11 * 3600 - 1);
    // The second day isn't signed yet, so its gift is empty.
    EXPECT_TRUE(pass.ClaimFree(1).GetSum().IsEmpty());
    pass.ClaimFree(0);
    EXPECT_EQ(player.Live, 8);
    EXPECT_EQ(pass.ClaimCash(0).GetSum(), (Prize{.Coins = 75, .HammerNum = 2}));
    enterMap("2026-01-04 12:00:00");
    EXPECT_EQ(pass.ClaimCash(1).List().size(), 2u);

    enterMap("2026-01-05 12:00:00"); // Sunday's free gift is left, so the week waits for it
    EXPECT_TRUE(pass.IsWeekOver());
    const int rockets = player.RandomPosRocket;
    EXPECT_EQ(pass.ClaimRewards().size(), 1u);
    EXPECT_EQ(player.RandomPosRocket, rockets + 2);
    // With the waiting gift handed out, the next entry opens a new week, which has one signed day
    // and no paid track.
    enterMap("2026-01-05 12:00:01");
    EXPECT_EQ(pass.GetSignProgress(), 1);
    EXPECT_FALSE(pass.HasBought());
    enterMap("2026-01-20 12:00:00"); // the free gift of the first week's Monday
    EXPECT_EQ(pass.ClaimRewards().size(), 1u);
}

TEST_F(DailyManagersTest, ATaskCountsFirstWinsAndWaitsWithItsPrize) {
    EveryDayActivityManager& tasks = EveryDayActivityManager::GetInstance();
    LevelInfo level;
    CurrentLevel::mLevelInfo = &level;
    // Gives the kind of task that is current after entering the map, with autoMax for none.
    const auto enterMap = [&](const char* time) {
        SetTime(time);
        tasks.CheckExpiry();
        tasks.TryStartToday();
        return tasks.GetCurrentTask() ? tasks.GetCurrentTask()->TaskType : EveryDayTaskType::autoMax;
    };
    // Wins a level with the given number of rockets. The 50 bombs are always added and must not
    // count while the task asks for rockets.
    const auto win = [&](int index, int rockets) {
        level.mIndex = index;
        tasks.ResetLevelCounters();
        tasks.AddLevelCount(EveryDayTaskType::createRocket, rockets, 1, 1);
        tasks.AddLevelCount(EveryDayTaskType::createBomb, 50, 1, 1);
        tasks.CommitLevelCount();
    };
    SetTime("2026-01-04 12:00:00");
    tasks.Init();
    // The new day begins nine seconds after midnight, so one second earlier there is still no
    // task.
    EXPECT_EQ(enterMap("2026-01-05 00:00:08"), EveryDayTaskType::autoMax); // the first day is free
    EXPECT_EQ(enterMap("2026-01-05 00:00:09"), EveryDayTaskType::createRocket);
    // The player is at level 30, so level 29 has been won before and its five rockets don't count.
    // The two from level 30 do, and they fall short of the first target of 3. The gold level's 30
    // are left out as well, which makes the gain 2 + 10 = 12.
    win(29, 5);
    win(30, 2);
    EXPECT_FALSE(tasks.HasPrizeToClaim());
    EXPECT_EQ(tasks.GetNextTarget(), 3);
    level.mKind = LevelKind::gold_level;
    win(31, 30);
    level.mKind = LevelKind::normal;
    win(31, 10);

    EXPECT_EQ(tasks.GetProgressGain(), 12);
    // A negative number of claimed prizes in the store must not offer a prize. Zero puts the true
    // state back.
    Store::Get().SetInt("pimMap_KeyHasGetPrizeCount_EveryDayActivityManager", -2);
    EXPECT_FALSE(tasks.HasPrizeToClaim());
    Store::Get().SetInt("pimMap_KeyHasGetPrizeCount_EveryDayActivityManager", 0);
    EXPECT_EQ(enterMap("2026-01-06 12:00:00"), EveryDayTaskType::createRocket); // it waits
    // Twelve rockets reach the targets worth 25 and 50 coins. Only after they are claimed does the
    // next entry bring a new task.
    EXPECT_EQ(tasks.ClaimPrizes(), Prize{.Coins = 75});
    EXPECT_TRUE(tasks.ClaimPrizes().IsEmpty());
    EXPECT_EQ(enterMap("2026-01-06 12:00:01"), EveryDayTaskType::createBomb);
}

TEST_F(DailyManagersTest, FreeGiftsLetTheNextOneWait) {
    FreeRewardManager& gifts = FreeRewardManager::GetInstance();
    // There are three gifts a day, so the fourth claim is empty. The locks are the waits in
    // seconds after each claim.
    const Prize prizes[] = {{.HammerNum = 1}, {.Coins = 40, .HammerNum = 1}, {.Coins = 50, .HammerNum = 2}, {}};
    const int locks[] = {60, 300, 1440, 1440};
    gifts.RollOverDay();
    EXPECT_EQ(gifts.GetLockSeconds(), -1);
    for (std::size_t gift = 0; gift < std::size(prizes); ++gift) {
        EXPECT_EQ(gifts.ClaimNextReward(), prizes[gift]);
        EXPECT_EQ(gifts.GetLockSeconds(), locks[gift]);
        EXPECT_EQ(gifts.GetRemainingSeconds() > 0, gift < 2);
        // A clock that goes back an hour must not add that hour to the wait. The 300 seconds at
        // the end of the round then outlast the longest lock between two gifts.
        Wait(-3600);
        gifts.RollOverDay();
        EXPECT_LE(gifts.GetLockSeconds(), gift < 2 ? 300 : 1440) << "the clock went back";
        Wait(300);
    }
    SetTime("2026-01-02 00:00:08");
    gifts.RollOverDay();
    EXPECT_LT(gifts.GetRemainingSeconds(), 0);
    Wait(1);
    // The day turns at nine seconds past midnight here too, and -1 means that no gift has been
    // taken since.
    gifts.RollOverDay();
    EXPECT_EQ(gifts.GetLockSeconds(), -1);

    FaceBookPrize& follow = FaceBookPrize::GetInstance();
    EXPECT_EQ(follow.GrantPrize(), FaceBookPrize::FollowPrize);
    EXPECT_TRUE(follow.GrantPrize().IsEmpty());
}

TEST_F(DailyManagersTest, WinsInARowEarnTickets) {
    LuckDrawManager& draw = LuckDrawManager::GetInstance();
    draw.GetRow().unlockLevel = 0;
    const auto enterMap = [&](const char* time) {
        SetTime(time);
        draw.Refresh();
    };
    // Before the first Refresh no event is open, so a win counts for nothing.
    EXPECT_FALSE(draw.AddLevelWin());
    enterMap("2021-07-03 11:00:00");
    for (int win = 1; win <= 4; ++win) EXPECT_FALSE(draw.AddLevelWin());
    // A lost level empties the row of four. The next four wins and the one after Reach(200) make
    // five, of which the ticket takes three, so the progress is 2.
    draw.OnLevelFailed();
    for (int win = 1; win <= 4; ++win) draw.AddLevelWin();
    Reach(200); // the win that leads there needs three
    EXPECT_TRUE(draw.AddLevelWin());
    EXPECT_EQ(draw.GetProgress(), 2);
    EXPECT_EQ(draw.GetTicketCount(), 1);

    StartAdverts();
    // Three video spins are allowed a day. Exactly 30 minutes after one the next is still closed,
    // and a second later it is open, except after the third.
    for (int spin = 0; spin < 3; ++spin) {
        EXPECT_TRUE(draw.CanWatchAdSpin());
        draw.AddAdSpin();
        Wait(30 * 60);
        EXPECT_FALSE(draw.CanWatchAdSpin());
        Wait(1);
    }
    EXPECT_FALSE(draw.CanWatchAdSpin());
    enterMap("2021-07-04 08:00:00");
    EXPECT_TRUE(draw.CanWatchAdSpin());
    player.Live = 5;
    LuckDrawManager::GrantPrize(0);
    EXPECT_EQ(player.Gold, 10100);
    // The event is over by then, and the unused ticket is lost with it.
    enterMap("2021-07-12 00:00:00");
    EXPECT_EQ(draw.GetTicketCount(), 0);
}

TEST_F(DailyManagersTest, PresentsComeAfterFifteenWinsAndThenAfterTwenty) {
    WinPrize& wins = WinPrize::GetInstance();
    int closed = 0;
    const Callback<> done{&world.GetRoot(), [&] { ++closed; }};
    const auto play = [&](int levels) {
        while (levels-- > 0) wins.AddWin();
        return wins.TryClaim(done);
    };
    EXPECT_FALSE(play(14));
    // 14 and 3 wins make 17, two more than the first present needs. Those two don't count towards
    // the twenty of the next one.
    EXPECT_TRUE(play(3));
    EXPECT_EQ(player.Gold, 150);
    EXPECT_TRUE(players.HasInfiniteLives());
    EXPECT_FALSE(play(19)); // the two above were dropped
    EXPECT_TRUE(play(1));
    EXPECT_EQ(closed, 2);
}

// A month with the game, through its own windows: whatever way each of them ends, the player owns what the tables say,
// and home can be tapped again.
#include "game/app/Only.h"
#include "game/app/boot/LoadScene.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/store/Commodities.h"
#include "game/app/texts/LanguageManager.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/sign/WeekSignManager.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/daily/wheels/TurnTableManager.h"
#include "game/map/chain/PopupChain.h"
#include "game/map/entry/MapRefresh.h"
#include "game/platform/GameInterfaceManager.h"
#include "tests/app/WindowTest.h"

#include <algorithm>

namespace {

// The ways in which a day's windows can end. The last entry is their number, by which the days
// take turns.
enum class End { withoutVideo, video, refused, brokenOff, killedBefore, killedAfter, count };

// Plays day after day and keeps its own account of what the player should own. Start builds a new
// screen and new managers, as a fresh start of the game does, and ComeHome lets the windows pop up
// and answers each by the day's End. The answers add to owned what the tables promise. At the end
// of each day owned is compared with the real player data, so a gift lost or given twice shows on
// that day.
class MonthTest : public WindowTest {
protected:
    MonthTest() {
        // Each Start makes a window layer of its own, so the fixture's layer has to go first.
        panels.GetObject().Destroy();
        Reach(30);
        player.ProgressPrizeLevel = 29;
        players.SetPlayerData(player);
        owned = GetOwned();
    }

    // From here on the managers are others than those that the fixture knows.
    void Start(bool hasVideos) {
        // The old screen goes before the managers are forgotten, so that none of its windows is
        // left working with a manager from the last start.
        if (screen) screen->Destroy();
        world.Tick();
        ForgetManagers();
        screen = &world.GetRoot().AddChild("screen");
        screen->Add<PanelHelper>();
        LanguageManager::GetInstance().Load();
        onStart();
        if (hasVideos) StartAdverts();
        canWatch = hasVideos;
    }

    // The values stand in the order of Prize's fields. The zero is for the minutes of unlimited
    // lives, which Expect drops as well.
    static Prize GetOwned() {
        const PlayerData& has = PlayerDataManager::GetInstance().GetPlayerData();
        return {has.Gold,      has.RandomPosRocket, has.RandomPosBomb,  has.RandomPosBall,
                has.HammerNum, has.CrossRocketNum,  has.FerrisWheelNum, 0,
                has.Live};
    }
    void Expect(Prize prize) { // unlimited lives run out, so they aren't counted
        prize.InfiniteLifeMinutes = 0;
        owned += prize;
    }

    // The last active child is the window on top. PropCollectWindow is passed over, as it isn't
    // one to be answered.
    std::string GetTopWindow() const {
        std::string top;
        for (const auto& window : screen->GetChildren())
            if (window->IsActive() && window->name != "PropCollectWindow") top = window->name;
        return top;
    }

    // False when the game was killed meanwhile.
    bool ComeHome(End end) {
        bool isFree = false;
        SevenDayPrize::GetInstance().AddMapEntryCount();
        RefreshFeatures();
        Object& home = world.GetRoot().AddChild("home");
        home.Add<PopupChain>().Begin({&home, [&] { isFree = true; }});
        bool lives = true;
        // Goes on until the chain reports that home is free or an answer ends the game. The limit
        // of 30 windows makes a chain that gets stuck fail below instead of running forever.
        for (int windows = 0; !isFree && lives && windows < 30; ++windows) {
            Run(0.5f);
            lives = isFree || Answer(GetTopWindow(), end);
        }
        home.Destroy();
        EXPECT_TRUE(isFree || !lives) << "waits for " << GetTopWindow();
        return lives;
    }

    // False means that the game was killed, which only signing in can bring about. In the two gift
    // windows everything that can be clicked is clicked, other windows are just closed, and with
    // no window up yet the next round looks again.
    bool Answer(const std::string& window, End end) {
        if (window == "SevenDayPrizeWindow") return SignIn(end);
        if (window == "EveryDayActivityWindow") return ClaimTask(end);
        if (window == "MultiItemGetWindow" || window == "ItemGetWindow") {
            Run(1);
            for (PointerListener* listener : Get(window).GetAll<PointerListener>())
                listener->onClick(&listener->GetObject());
        } else if (!window.empty()) PanelHelper::Close(window);
        return true;
    }

    bool SignIn(End end) {
        Object& window = Get("SevenDayPrizeWindow");
        Run(2);
        if (midnight) DateTime::SetNow(DateTime::Now().Date().AddDays(1)); // it has struck since the window opened
        Tap(window, "Claim");
        // Killed this soon after the tap, nothing has been paid, so nothing is added to the
        // account and the same gift is still due after the restart.
        if (end == End::killedBefore) return false;
        Run(3);
        // Gifts come in the order of the table and start over after the last one, however many
        // days lie between two claims.
        const Prize& prize = SevenDayPrize::Prizes[signs++ % SevenDayPrize::DayCount];
        Expect(prize);
        if (WatchesVideo(window, "Double", end)) Expect(prize);
        return end != End::killedAfter;
    }

    bool ClaimTask(End end) {
        Object& window = Get("EveryDayActivityWindow");
        Tap(window, "Claim");
        Run(3);
        // FulfilTask reaches the final target, so all three steps are paid at once.
        Expect({.Coins = 25 + 50 + 100});
        ++tasks;
        if (WatchesVideo(window, "Free coins", end)) Expect({.Coins = 20});
        return true;
    }

    // True only for a video watched to its end, which earns the extra prize. One that is broken
    // off is started with the answer no, and afterwards, like one that is refused, left with "No,
    // thanks". The answer is set back to yes for later windows.
    bool WatchesVideo(Object& window, const char* more, End end) {
        if (!canWatch) return false;
        if (end == End::brokenOff) answers.video = LocalChoice::no;
        if (end == End::video || end == End::brokenOff) Tap(window, more);
        Run(0.5f);
        answers.video = LocalChoice::yes;
        if (end != End::video) Tap(window, "No, thanks");
        return end == End::video;
    }

    // As if the player had won a level with all that today's task asks for.
    static void FulfilTask() {
        EveryDayActivityManager& manager = EveryDayActivityManager::GetInstance();
        LevelInfo level;
        // The level is the one the player has reached, so it counts as a first win. The pointer is
        // cleared again before this local level goes out of scope.
        level.mIndex = ProgressManager::GetInstance().mCurrentLevel;
        CurrentLevel::mLevelInfo = &level;
        manager.ResetLevelCounters();
        if (const EveryDayTask* const task = manager.GetCurrentTask())
            manager.AddLevelCount(task->TaskType, task->GetFinalTarget(), 0, 0);
        manager.CommitLevelCount();
        CurrentLevel::mLevelInfo = nullptr;
    }

    void SpinForCoins() {
        const Prize before = GetOwned();
        PanelHelper::Open("TurnTableWindow");
        Tap(Get("TurnTableWindow"), "Spin!");
        Run(60);
        EXPECT_EQ(GetTopWindow(), "ItemGetWindow");
        PanelHelper::Close("ItemGetWindow");
        PanelHelper::Close("TurnTableWindow");
        const auto slots = TurnTableManager::GetSlots();
        // The slot is drawn by chance, so it is found from what changed: the one whose prize, less
        // the price of the spin, leads from the old possessions to the new ones.
        const auto won = std::ranges::find_if(slots, [&](const TurnTableSlot& slot) {
            Prize after = before;
            after += {.Coins = -TurnTableManager::SpinPrice};
            after += MakePrize(slot.PrizeType, slot.Count);
            return after == GetOwned();
        });
        EXPECT_NE(won, slots.end());
        if (won == slots.end()) return;
        Expect({.Coins = -TurnTableManager::SpinPrice});
        Expect(MakePrize(won->PrizeType, won->Count));
    }

    // What the days of a week have brought by its end.
    void ExpectWeek(int signedDays, bool hasPass) {
        const WeekSignManager& pass = WeekSignManager::GetInstance();
        // Gifts go by signed days and not by weekdays: a week with two days missed brings the
        // first five.
        for (int day = 0; day < std::min(signedDays, WeekSignManager::DayCount); ++day) {
            Expect(pass.GetFreeTrack().prizes[day].GetSum());
            if (hasPass) Expect(pass.GetPaidTrack().prizes[day].GetSum());
        }
    }

    Object* screen = nullptr;
    Prize owned;
    int signs = 0, tasks = 0;
    bool midnight = false, canWatch = false;
};

} // namespace

TEST_F(MonthTest, EachDayBringsWhatTheTablesSay) {
    const DateTime first = *DateTime::Parse("2026-03-02 20:00:00"); // a Monday
    int signedDays = 0;
    bool hasPass = false;
    for (int day = 0; day < 30; ++day) {
        if (day == 16 || day == 17) continue; // no time to play
        SCOPED_TRACE(day);
        DateTime::SetNow(first.AddDays(day));
        // Day 0 is a Monday, so each seventh day starts a new week. The gifts of the old one were
        // never claimed in its window and are handed out at this day's first visits, so they are
        // expected before the game starts.
        if (day % 7 == 0 && day > 0) {
            ExpectWeek(signedDays, hasPass);
            signedDays = 0;
            hasPass = false;
        }
        ++signedDays;
        const End end = End(day % int(End::count));
        midnight = day == 20; // a Sunday
        const bool hasVideos = end != End::withoutVideo && end != End::killedAfter;
        Start(hasVideos);
        ComeHome(end);
        // The task is fulfilled between two visits to the map, and the second one brings its
        // prize.
        if (day % 3 == 1) FulfilTask();
        // After being killed the game starts again without videos. A claim that was cut off must
        // still be possible, and one that was paid must not come again.
        if (!ComeHome(end)) {
            Start(false);
            EXPECT_TRUE(ComeHome(End::withoutVideo) && ComeHome(End::withoutVideo));
            if (SevenDayPrize::GetInstance().CanSignToday()) { // it pops up once a day, but home has a button for it
                PanelHelper::Open("SevenDayPrizeWindow");
                SignIn(End::withoutVideo);
                Answer("MultiItemGetWindow", end);
            }
        }
        if (day == 6) {
            GameInterfaceManager::GetInstance().BuyCommodity(Commodities::MonthSign);
            Run(1);
            // Bought on a Sunday, the pass also covers the days of that week already signed.
            hasPass = true;
        }
        if (day % 5 == 4) SpinForCoins();
        // Stops at the first wrong day, as each day after it would be wrong too.
        ASSERT_EQ(GetOwned(), owned);
    }
    // Of 30 days two are skipped, the first has no gift, and day 21 has none left because the
    // claim of day 20 came after midnight. That leaves 26. Tasks are fulfilled on days 1, 4, 7 and
    // so on up to 28, ten in all, of which day 16 is skipped.
    EXPECT_EQ(signs, 26); // none on the first day, and the one past midnight is the next day's
    EXPECT_EQ(tasks, 9);
}

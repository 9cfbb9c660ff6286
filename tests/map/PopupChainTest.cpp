// Coming home: each window that may open by itself does so alone, and whatever becomes of it, home can be tapped again.
#include "game/map/chain/PopupChain.h"

#include "game/app/levels/TreasureChestManager.h"
#include "game/app/windows/Dialog.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/daily/sign/WeekSignManager.h"
#include "game/daily/tasks/EveryDayActivityManager.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/map/home/HomeButtons.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "game/shop/rewards/PropCollectWindow.h"
#include "game/shop/videos/VideoCounter.h"
#include "tests/app/WindowTest.h"

#include <fmt/format.h>

#include <filesystem>
#include <fstream>
#include <set>

// Here the test says which windows are due, and nearly all are plain dialogs. Two show what the chain gives the player.
class PopupChainTest : public WindowTest {
protected:
    // Writes one plain dialog for each window or notice named in the steps, except the chest and
    // the coin window, which keep the game's own templates. Each copied step then answers from the
    // due set instead of asking the game, so a test decides alone what may open. LoadAll puts the
    // plain dialogs under the names that the chain opens.
    PopupChainTest() {
        std::filesystem::create_directories(folder);
        for (ChainStep& step : steps) {
            for (const char* window : {step.window, step.notice}) windows.insert(window);
            step.choose = [](const ChainStep& asked) {
                return due.contains(asked.window) ? asked.window : std::string();
            };
        }
        // A step without a window or notice of its own leaves an empty name in the set, which
        // would become a file called ".xml" and a window to look for.
        windows.erase("");
        for (const std::string& name : windows)
            if (name != "TreasureChestWindow" && name != "MultiItemGetWindow")
                std::ofstream(folder / (name + ".xml"))
                    << "<Dialog><DialogFrame panel='400 400' title='{Play}'/></Dialog>";
        Template::LoadAll(folder);
        Reach(60);
    }
    // Templates are shared by the whole process, so the plain ones must go before the next test.
    // They are erased by name first and the game's own loaded afterwards; the other way round, the
    // erasing would take the game's windows out again.
    ~PopupChainTest() override {
        due.clear();
        std::filesystem::remove_all(folder);
        for (const std::string& name : windows) Template::GetAll().erase(name);
        Template::LoadAll("game");
    }

    // Gives the test's own copy of a step, so changes to it leave GetChainSteps() as it was. The
    // result of the search isn't checked, so the name must be that of an existing step.
    ChainStep& Find(const std::string& window) { return *std::ranges::find(steps, window, &ChainStep::window); }

    // Comes home, and says which windows open, ending each in the same way.
    template <class End>
    std::vector<std::string> ComeHome(const std::set<std::string>& dueWindows, const End& end) {
        due = dueWindows;
        ended = 0;
        // The coin window is the real one here, so there have to be coins for it in each run; an
        // earlier run may have used them up.
        GoldLevelManager::GetInstance().SetGoldCount(50);
        WeekSignManager::GetInstance().ClaimRewards(); // they would be shown over the new week
        Object& home = world.GetRoot().AddChild("home");
        // The callback counts instead of setting a flag, so a chain that reports its end twice
        // shows up as 2 where the tests expect 1.
        home.Add<PopupChain>().Begin({&panels, [this] { ++ended; }}, steps);
        std::vector<std::string> opened;
        // Ends with the chain's callback. The limit of nine windows makes a chain that keeps
        // opening them fail the test instead of running forever.
        while (ended == 0 && opened.size() < 9) {
            std::string shown;
            for (const std::string& name : windows)
                if (PanelHelper::IsShown(name)) shown = name;
            // Nothing is open and the callback hasn't come: the chain is stuck. Leaving here keeps
            // ended at 0, which the callers' expectations then report.
            if (shown.empty()) break;
            opened.push_back(shown);
            // The name is noted before this call, because afterwards the window may be closing or
            // already destroyed. The half second that follows lets it go and the next one open.
            end(shown);
            Run(0.5f);
        }
        home.Destroy();
        return opened;
    }

    // Closes a window as a player would. The chest has to be opened and its content claimed, with
    // time for the animations in between. The coin window goes by a click on its ground, called
    // directly on each listener, and the rest have a button to close them.
    void TapAway(const std::string& name) {
        Object& window = Get(name);
        if (name == "TreasureChestWindow") {
            Run(1.5f);
            Tap(window, "Open!");
            Run(4);
            Tap(window, "Claim");
            Run(3);
        } else if (name == "MultiItemGetWindow") {
            for (PointerListener* ground : window.GetAll<PointerListener>()) ground->onClick(&ground->GetObject());
        } else TapClose(window);
    }

    // The functions given to the steps capture nothing, so what they read must be static. It
    // therefore outlives a test, and the destructor empties it.
    static inline std::set<std::string> due;

    // The process id keeps test programs that run at the same time from writing into, or deleting,
    // each other's folder.
    const std::filesystem::path folder = testing::TempDir() + "chain" + std::to_string(getpid());
    std::vector<ChainStep> steps{GetChainSteps().begin(), GetChainSteps().end()};
    std::set<std::string> windows;
    int ended = 0;
};

static void Hide(const std::string& window) { PanelHelper::Close(window); }

// Runs the chain once for each pair of step and ending: the player's taps, a close by code, and
// the destruction of the window without any closing. With a single window due, the list must hold
// just that one, and the callback must come exactly once even when the window vanishes.
TEST_F(PopupChainTest, GoesOnHoweverAWindowEnds) {
    const std::vector<std::function<void(const std::string&)>> ends = {
        [&](const std::string& window) { TapAway(window); },
        Hide,
        [](const std::string& window) { PanelHelper::GetInstance()->DestroyWindow(window); },
    };
    for (const ChainStep& step : steps) {
        for (const auto& end : ends) {
            EXPECT_EQ(ComeHome({step.window}, end), std::vector<std::string>{step.window});
            EXPECT_EQ(ended, 1) << step.window;
        }
    }
}

// Taps the cross twice. The first tap comes 0.2 seconds after the window opens and must do
// nothing, as it may still be meant for home; the second comes at about 0.5 seconds and must close
// it.
TEST_F(PopupChainTest, AThumbThatIsStillOnHomeClosesNothing) {
    ComeHome({"PiggyBankWindow"}, [&](const std::string& name) {
        Object& window = Get(name);
        const auto images = window.GetAll<Image>();
        const Image& cross = **std::ranges::find(images, "button_close", &Image::picture);
        for (const bool isClosed : {false, true}) {
            Run(0.2f);
            world.Tap(cross.GetObject().ToCanvas());
            Run(0.1f);
            EXPECT_EQ(window.Get<Dialog>()->IsClosing(), isClosed);
        }
    });
    EXPECT_EQ(ended, 1);
}

TEST_F(PopupChainTest, TwoWindowsAreEnoughButFourCantWait) {
    // The due names are a set, so their order here means nothing; the opened ones are a list and
    // must come in the order of the chain. In the second case the piggy bank would be the third
    // window and is dropped. In the last, the shop opens as the third all the same, but the seven
    // day prize no longer does. With nothing due, the callback still has to come once.
    const struct {
        std::set<std::string> due;
        std::vector<std::string> opened;
    } cases[] = {
        {{}, {}},
        {{"SevenDayPrizeWindow", "GiftPackageWindow", "PiggyBankWindow"}, {"SevenDayPrizeWindow", "GiftPackageWindow"}},
        {{"MultiItemGetWindow", "SevenDayPrizeWindow", "GiftPackageWindow", "PiggyBankWindow"},
         {"MultiItemGetWindow", "SevenDayPrizeWindow", "GiftPackageWindow"}}, // the coins don't count
        {{"TreasureChestWindow", "PushLvTipWindow_Prize", "ShopWindow", "SevenDayPrizeWindow"},
         {"TreasureChestWindow", "PushLvTipWindow_Prize", "ShopWindow"}},
    };
    for (const auto& [due, opened] : cases) {
        EXPECT_EQ(ComeHome(due, Hide), opened);
        EXPECT_EQ(ended, 1);
    }
}

TEST_F(PopupChainTest, TheDaysFreeGiftsBeginWhenItIsTheirTurn) {
    const FreeRewardManager& gifts = FreeRewardManager::GetInstance();
    ChainStep& own = Find("FreeRewardWindow");
    // Gives this step its real function back. The steps were copied in order, so the distance of
    // the step from the start of the copy is also its index in GetChainSteps().
    own.choose = GetChainSteps()[std::size_t(&own - steps.data())].choose;
    // Two windows fill the chain, so the turn of the gifts doesn't come and their time stays below
    // 0. In the second run nothing else is due, the real function is reached, and the time begins
    // to run.
    ComeHome({"SevenDayPrizeWindow", "GiftPackageWindow"}, Hide);
    EXPECT_LT(gifts.GetRemainingSeconds(), 0);
    ComeHome({}, Hide);
    EXPECT_GT(gifts.GetRemainingSeconds(), 0);
}

// Writes the progress of task 0 straight into the store and marks it as shown, so the value stands
// there without the game having counted anything.
static void SetTaskProgress(int count) {
    Store::Get().SetInt("pimMap_KeyCurrentID_EveryDayActivityManager", 0);
    Store::Get().SetInt("pimMap_KeyCurrentProgress_EveryDayActivityManager", count);
    EveryDayActivityManager::GetInstance().MarkProgressShown();
}

TEST_F(PopupChainTest, BringsTheRingOfATaskUpToDateAroundItsWindow) {
    // These three are static because the functions of the steps below use them without capturing.
    // The text would survive a repeated run in the same process, so it is emptied first.
    static const Image* ring;
    static std::string calls;
    static const auto note = [](const char* what) { calls += fmt::format("{} {:.2f}, ", what, ring->fill); };
    calls.clear();
    SetTime("2026-01-05 12:00:00");
    SetTaskProgress(0);
    Store::Get().SetDate("pimMap_KeyActivityEndTime_EveryDayActivityManager", DateTime::Now().AddSeconds(3600));
    for (const Image* image :
         Open("MainWindow").GetAll<HomeButtons>().front()->Find("EveryDay")->GetObject().GetAll<Image>())
        if (image->picture == "ring_fill") ring = image;
    Run(1.1f);
    // No time passes between this line and the first question of the chain. If the ring already
    // stands at 0.41 when the window is chosen, the chain itself has brought it up to date, not a
    // refresh of the home buttons.
    SetTaskProgress(10); // of 25
    ChainStep &task = Find("EveryDayActivityWindow"), &key = Find("KeyActivityWindow");
    task.choose = [](const ChainStep& step) { return note("window"), std::string(step.window); };
    task.afterwards = [](const ChainStep&) { note("start"), SetTaskProgress(20); };
    key.choose = [](const ChainStep&) { return note("key"), std::string(); };
    ComeHome({}, Hide);
    note("end");
    // The text fixes order and fill together. The ring shows 10 of 25 when the task's window is
    // chosen and still does when the next step is asked. Then afterwards runs and raises the
    // progress to 20, and by the end the ring has followed to 0.77.
    EXPECT_EQ(calls, "window 0.41, key 0.41, start 0.41, end 0.77, ");
}

// Doesn't use ComeHome, as it has to look at the chain between two moments. After 2.5 seconds the
// coin window is gone but its coins still fly, so home must wait; half a second later the callback
// has come.
TEST_F(PopupChainTest, WaitsForARewardThatHasTakenTheCallbackOver) {
    for (const char* window : {"PropCollectWindow", "MainWindow"}) Open(window);
    due = {"MultiItemGetWindow"};
    GoldLevelManager::GetInstance().SetGoldCount(100);
    world.GetRoot().AddChild("home").Add<PopupChain>().Begin({&panels, [this] { ++ended; }}, steps);
    TapAway("MultiItemGetWindow");
    Run(2.5f);
    EXPECT_FALSE(PanelHelper::IsShown("MultiItemGetWindow"));
    EXPECT_GT(PropCollectWindow::GetCoinsInFlight(), 0);
    EXPECT_EQ(ended, 0);
    Run(0.5f);
    EXPECT_EQ(ended, 1);
}

// Events have lives of their own, in EventLives.txt.
TEST_F(PopupChainTest, EachOpensWhenThereIsAReason) {
    SetTime("2026-01-03 12:00:00"); // a Saturday
    StartAdverts();
    // Puts out of reach the reasons that would hold from the start. The tip counts as given until
    // its case sets it back to 0, the gift box waits for 15 * 60 + 1 = 901 seconds, and the free
    // reward for the next day.
    Store::Get().SetInt("pimMap_KeyPushLv_HasTip", 1);
    GiftBoxLv::MarkShown();
    FreeRewardManager::GetInstance().RollOverDay();
    FreeRewardManager::GetInstance().AddPopCount();
    // The cases share one game and one clock, so each begins with what those before it have set
    // going. The ones that wait stand last because they move the time for whatever follows.
    const struct {
        const char* window;
        std::function<void()> begin;
    } cases[] = {
        {"TreasureChestWindow", [] { TreasureChestManager::GetInstance().Init(); }},
        {"MultiItemGetWindow", [] { GoldLevelManager::GetInstance().SetGoldCount(50); }},
        {"PushLvTipWindow_Prize", [] { Store::Get().SetInt("pimMap_KeyPushLv_HasTip", 0); }},
        {"SevenDayPrizeWindow",
         [] {
             SevenDayPrize& days = SevenDayPrize::GetInstance();
             for (int time = 0; time < 2; ++time) days.Init(), days.AddMapEntryCount();
         }},
        {"GiftPackageWindow",
         [] {
             for (int start = 0; start < 2; ++start) GiftPackage::GetInstance().Init();
         }},
        {"EveryDayActivityWindow", [] { SetTaskProgress(3); }},
        {"KeyActivityWindow",
         [] {
             KeyActivityManager& keys = KeyActivityManager::GetInstance();
             keys.TryOpen();
             for (int win = 0; win < KeyActivityManager::Target; ++win) keys.AddLevelWin();
         }},
        {"PiggyBankWindow",
         [] {
             PiggyBankManager::GetInstance().TryOpen();
             PiggyBankManager::GetInstance().AddCoins(800);
         }},
        {"GiftBox_Lv_Window", [this] { Wait(15 * 60 + 1); }},
        {"FreeRewardWindow", [this] { Wait(86400); }},
        {"ShopWindow",
         [this] {
             WeekSignManager::GetInstance().TryOpen();
             Wait(7 * 86400);
         }},
    };
    for (const auto& [window, begin] : cases) {
        // Takes the step from GetChainSteps() and not from the test's copy, whose functions have
        // been replaced. The name is made a std::string so that the search compares text; two
        // plain pointers would be compared by address.
        const ChainStep& step = *std::ranges::find(GetChainSteps(), std::string(window), &ChainStep::window);
        // Asked before and after, so that a step which is due anyway can't pass for one that has
        // found its reason.
        EXPECT_EQ(step.choose(step), "") << window;
        begin();
        EXPECT_EQ(step.choose(step), window);
    }
}

// Coming home: each window that may open by itself does so alone, and whatever becomes of it, home can be tapped again.
#include "game/map/chain/PopupChain.h"

#include "game/app/player/RewardItem.h"
#include "game/app/windows/Dialog.h"
#include "game/map/chain/ChainStep.h"
#include "tests/app/WindowTest.h"

#include <deque>
#include <filesystem>
#include <fstream>
#include <map>
#include <set>

// All windows of the chain are plain dialogs here, and all managers answer what the test wants, so that no feature
// counts.
class PopupChainTest : public WindowTest {
protected:
    PopupChainTest() {
        std::filesystem::create_directories(folder);
        for (const ChainStep& step : GetChainSteps())
            for (const char* window : {step.window, step.notice})
                if (window) standIns.insert(window);
        for (const std::string& name : standIns)
            std::ofstream(folder / (name + ".xml")) << "<Dialog><DialogFrame panel='400 400' title='{Play}'/></Dialog>";
        Template::LoadAll(folder);
        for (const ChainStep& step : GetChainSteps())
            for (const char* question : {step.due, step.alsoDue})
                if (question) Answer(step.manager, question);
        for (const auto& [manager, questions] : others)
            for (const char* question : questions) Answer(manager, question);
        Reach(60);
    }
    ~PopupChainTest() override {
        std::filesystem::remove_all(folder);
        for (const std::string& name : standIns) Template::GetAll().erase(name);
        Template::LoadAll("game");
    }

    // What makes a step due that asks more than one question, or for a number.
    std::map<std::string, int> GetAnswers(const ChainStep& step) const {
        static const std::map<std::string, std::map<std::string, int>> special = {
            {"TreasureChestManager", {{"GetNextChestLevel", 10}}},
            {"GoldLevelManager", {{"GetGoldCount", 50}}},
            {"PushLevelManager", {{"GetRemainingSeconds", 100}}},
            {"WeekSignManager", {{"IsValid", 1}, {"IsWeekOver", 1}}},
            {"SevenDayPrize", {{"CanSignToday", 1}}},
            {"GiftBoxLv", {{"CanShow", 1}}},
            {"PlantTreeManager", {{"CanWater", 1}}},
            {"CollectActivityManager", {{"HasEndToShow", 1}}},
            {"ThanksgivingCollectManager", {{"CanClaimPersonalPrize", 1}}},
            {"StarCollectActivityManager", {{"CanAutoPop", 1}, {"GetProgress", 7}}},
            {"PiggyBankManager", {{"IsFull", 1}, {"CanAutoPop", 1}}},
        };
        const auto found = special.find(step.manager);
        return found == special.end() ? std::map<std::string, int>{{step.due, 1}} : found->second;
    }

    void MakeDue(const ChainStep& step) {
        for (const auto& [question, answer] : GetAnswers(step))
            answers[std::string(step.manager) + "." + question] = answer;
    }

    void MakeDue(const std::string& manager) {
        for (const ChainStep& step : GetChainSteps())
            if (step.manager == manager) MakeDue(step);
    }

    // Comes home, and says which windows open, ending each in the same way.
    template <class End>
    std::vector<std::string> ComeHome(const End& end) {
        ended = 0;
        Object& home = world.GetRoot().AddChild("home");
        home.Add<PopupChain>().Begin({&panels, [this] { ++ended; }});
        std::vector<std::string> opened;
        while (ended == 0 && opened.size() < 9) {
            std::string shown;
            for (const std::string& name : standIns)
                if (PanelHelper::IsShown(name)) shown = name;
            if (shown.empty()) break;
            opened.push_back(shown);
            end(shown);
            Run(0.5f);
        }
        home.Destroy();
        answers.clear();
        return opened;
    }

    void Answer(const std::string& manager, const std::string& question) {
        const std::string name = manager + "." + question;
        entries.emplace_back(name, [this, name] { return answers[name]; });
    }

    const std::filesystem::path folder = testing::TempDir() + "chain" + std::to_string(getpid());
    const std::map<std::string, std::vector<const char*>> others = {
        {"TreasureChestManager", {"GetNextChestLevel"}},
        {"GoldLevelManager", {"GetGoldCount"}},
        {"GoldLevelActivityManager", {"IsValid"}},
        {"PushLevelManager", {"GetRemainingSeconds", "HasTip"}},
        {"WeekSignManager", {"IsValid", "IsWeekOver"}},
        {"SevenDayPrize", {"CanSignToday", "GetPopCount"}},
        {"GiftBoxLv", {"CanShow"}},
        {"PlantTreeManager", {"CanWater", "CanClaimPrize"}},
        {"CollectActivityManager", {"HasEndToShow", "GetProgress"}},
        {"ThanksgivingCollectManager", {"HasEndToShow", "GetProgress"}},
        {"StarCollectActivityManager", {"HasEndToShow", "GetProgress"}},
        {"PiggyBankManager", {"IsFull"}},
        {"PuzzleActivityManager", {"CanAutoPop"}},
    };
    std::set<std::string> standIns;
    std::map<std::string, int> answers; // no by default
    std::deque<Entry> entries;
    const Entry chest{
        "TreasureChestWindow.Setup", [](int, Callback<>, Callback<> finished) {
            PanelHelper::GetInstance()->GetWindow("TreasureChestWindow")->Get<Dialog>()->SetOnClosed(finished);
        }};
    const Entry rewards{
        "MultiItemGetWindow.Show", [](std::vector<RewardItem>, Callback<> closed) {
            PanelHelper::GetInstance()->GetWindow("MultiItemGetWindow")->Get<Dialog>()->SetOnClosed(closed);
        }};
    const Entry week{"WeekSignManager.ClaimRewards", [] { return std::vector<RewardItem>(); }};
    int ended = 0;
};

TEST_F(PopupChainTest, GoesOnHoweverAWindowEnds) {
    const std::vector<std::function<void(const std::string&)>> ends = {
        [&](const std::string& window) { TapClose(Get(window)); },
        [](const std::string& window) { PanelHelper::Close(window); },
        [](const std::string& window) { PanelHelper::GetInstance()->DestroyWindow(window); },
    };
    for (const ChainStep& step : GetChainSteps()) {
        for (const auto& end : ends) {
            MakeDue(step);
            EXPECT_EQ(ComeHome(end), std::vector<std::string>{step.window}) << step.manager;
            EXPECT_EQ(ended, 1) << step.manager;
        }
    }
}

TEST_F(PopupChainTest, AThumbThatIsStillOnHomeClosesNothing) {
    MakeDue("PiggyBankManager");
    ComeHome([&](const std::string& name) {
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
    const struct {
        std::vector<std::string> due; // managers
        std::vector<std::string> opened;
    } cases[] = {
        {{}, {}},
        {{"SevenDayPrize", "GiftPackage", "PiggyBankManager"}, {"SevenDayPrizeWindow", "GiftPackageWindow"}},
        {{"GoldLevelManager", "SevenDayPrize", "GiftPackage", "PiggyBankManager"},
         {"MultiItemGetWindow", "SevenDayPrizeWindow", "GiftPackageWindow"}}, // the coins don't count
        {{"TreasureChestManager", "PushLevelManager", "WeekSignManager", "SevenDayPrize"},
         {"TreasureChestWindow", "PushLvTipWindow_Prize", "ShopWindow"}},
    };
    for (const auto& [due, opened] : cases) {
        for (const std::string& manager : due) MakeDue(manager);
        EXPECT_EQ(ComeHome([](const std::string& window) { PanelHelper::Close(window); }), opened);
        EXPECT_EQ(ended, 1);
    }
}

TEST_F(PopupChainTest, TheDaysFreeGiftsBeginWhenItIsTheirTurn) {
    const auto close = [](const std::string& window) { PanelHelper::Close(window); };
    int days = 0;
    const Entry day{"FreeRewardManager.RollOverDay", [&] { ++days; }};
    for (const char* const manager : {"SevenDayPrize", "GiftPackage"}) MakeDue(manager);
    ComeHome(close);
    EXPECT_EQ(days, 0);
    ComeHome(close);
    EXPECT_EQ(days, 1);
}

TEST_F(PopupChainTest, BringsTheBarOfATaskUpToDateAroundItsWindow) {
    std::string calls;
    const Entry bar{"MainWindow.RefreshEveryDayProgress", [&](bool) { calls += "bar "; }};
    const Entry start{"EveryDayActivityManager.TryStartToday", [&] { calls += "start "; }};
    const Entry next{"KeyActivityManager.CanClaimPrize", [&] { return calls += "key ", false; }};
    MakeDue("EveryDayActivityManager");
    ComeHome([&](const std::string& window) {
        calls += "window ";
        PanelHelper::Close(window);
    });
    EXPECT_EQ(calls, "bar window key start bar ");
}

TEST_F(PopupChainTest, WaitsForARewardThatHasTakenTheCallbackOver) {
    Callback<> landed;
    const Entry flight{"MultiItemGetWindow.Show", [&](std::vector<RewardItem>, Callback<> closed) { landed = closed; }};
    MakeDue("GoldLevelManager");
    world.GetRoot().AddChild("home").Add<PopupChain>().Begin({&panels, [this] { ++ended; }});
    PanelHelper::Close("MultiItemGetWindow");
    Run(5);
    EXPECT_EQ(ended, 0);
    std::exchange(landed, {})();
    EXPECT_EQ(ended, 1);
}

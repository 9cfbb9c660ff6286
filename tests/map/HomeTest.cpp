// What the home screen counts and offers.
#include "game/map/home/MainWindow.h"

#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/TreasureChestManager.h"
#include "game/board/GameStatus.h"
#include "game/daily/wheels/TurnTableManager.h"
#include "game/levelflow/gold/GoldLevelManager.h"
#include "game/map/flight/CollectWindow.h"
#include "game/map/home/FatherDayWidget.h"
#include "game/map/home/HomeButtonInfo.h"
#include "game/map/home/TelescopicStrip.h"
#include "game/shop/TopBarWidget.h"
#include "game/shop/rewards/ShowRewards.h"
#include "tests/app/OpenEvent.h"
#include "tests/app/WindowTest.h"

static constexpr char freeSpins[] = "pimMap_KeyFreeCount_TurnTableManager";

class HomeTest : public WindowTest {
protected:
    HomeTest() { GameStatus::sCurrent = {}; }

    static std::vector<std::string> GetShown(const Object& buttons) {
        std::vector<std::string> names;
        for (const auto& button : buttons.GetChildren())
            if (button->IsActive()) names.push_back(button->name);
        return names;
    }
    static std::string GetText(Object& object, const std::string& part) {
        for (const Text* text : object.GetAll<Text>())
            if (text->text.find(part) != std::string::npos) return text->text;
        return "";
    }
    std::string GetMark(Object& home, const std::string& name) { // at the corner of a button
        Run(1.1f);
        for (const Image* image : home.GetAll<HomeButtons>().front()->Find(name)->GetObject().GetAll<Image>())
            if (image->picture.starts_with("badge_") && image->GetObject().IsShown()) return image->picture;
        return "";
    }
    static void BeginTask() {
        Store::Get().SetInt("pimMap_KeyCurrentID_EveryDayActivityManager", 0);
        Store::Get().SetDate("pimMap_KeyActivityEndTime_EveryDayActivityManager", DateTime::Now().AddSeconds(3600));
    }
};

TEST_F(HomeTest, OffersOnlyWhatThePlayerHasReached) {
    Object& home = Open("MainWindow");
    const Object& buttons = home.GetAll<HomeButtons>().front()->GetObject();
    const auto has = [&](int level, const char* name) {
        Reach(level);
        Run(1.1f);
        return std::ranges::count(GetShown(buttons), name) == 1;
    };
    EXPECT_TRUE(!has(7, "StarPrize") && !has(7, "Ranking"));
    EXPECT_TRUE(has(8, "StarPrize") && has(8, "Ranking") && !has(14, "PushLv"));
    EXPECT_TRUE(has(15, "PushLv"));
    EXPECT_TRUE(MainWindow::GetInstance()->GetFlyTargets("Snowman").empty()) << "nothing flies to what isn't seen";
    EXPECT_EQ(MainWindow::GetInstance()->GetFlyTargets("PushLv").size(), 3u);
}

TEST_F(HomeTest, TheBackKeyAsksAboutLeavingAlsoOverSomeWindows) {
    Open("MainWindow");
    const auto asks = [&] {
        world.GetInput().Type({Key::Back, ""});
        world.Tick();
        const bool isAsked = PanelHelper::IsShown("ExitConfirmWindow");
        PanelHelper::Close("ExitConfirmWindow");
        return isAsked;
    };
    EXPECT_TRUE(asks());
    Open("PuzzleListWindow");
    EXPECT_TRUE(asks());
    Open("ShopWindow");
    EXPECT_FALSE(asks());
    PanelHelper::Close("ShopWindow");
    MainWindow::GetInstance()->SetBlocked(true);
    EXPECT_FALSE(asks());
}

TEST_F(HomeTest, TheDrawerCoversNoEventOfTheSeason) {
    world.SetCanvasSize({720, 1280});
    panels.GetObject().SetSize({720, 1280});
    Reach(30);
    OpenEvent("FatherDayPackManager");
    Object& home = Open("MainWindow");
    Run(1.1f);
    const auto countReached = [&] {
        int reached = 0;
        for (PointerListener* button : home.GetAll<FatherDayWidget>().front()->GetObject().GetAll<PointerListener>()) {
            const Vec2 place = button->GetObject().ToCanvas();
            if (!button->GetObject().IsShown() || place.x < 0) continue;
            EXPECT_EQ(world.GetRoot().HitTest(place), &button->GetObject());
            ++reached;
        }
        return reached;
    };
    EXPECT_EQ(countReached(), 3);
    home.Get<TelescopicStrip>()->SetOpen(true);
    Run(1);
    EXPECT_EQ(countReached(), 0);
    TelescopicStrip::Close();
    Run(1);
    EXPECT_EQ(countReached(), 3);
}

TEST_F(HomeTest, ADoubleTapOnTheDrawersHandleOnlyOpensIt) {
    Reach(30);
    Object& home = Open("MainWindow");
    Run(1);
    const std::vector<Image*> images = home.GetAll<Image>();
    const Vec2 handle = (*std::ranges::find(images, "icon_back", &Image::picture))->GetObject().ToCanvas();
    for (const bool isSeen : {false, false, true}) {
        world.Tap(handle);
        Run(0.5f);
        EXPECT_TRUE(TelescopicStrip::IsOpen());
        EXPECT_EQ(PanelHelper::IsShown("PuzzleListWindow"), isSeen);
    }
}

TEST_F(HomeTest, TheDrawerStaysAtTheEdgeOfAScreenThatGrows) {
    Reach(30);
    Object& home = Open("MainWindow");
    std::vector<float> distances; // from the edge
    for (const float width : {720.f, 1100.f}) {
        panels.GetObject().SetSize({width, 1280});
        home.Get<TelescopicStrip>()->SetOpen(true);
        Run(0.3f);
        for (const Text* text : home.GetAll<Text>())
            if (text->text == "Jigsaw")
                distances.push_back(width / 2 - home.FromCanvas(text->GetObject().ToCanvas()).x);
        TelescopicStrip::Close();
        Run(0.3f);
    }
    ASSERT_EQ(distances.size(), 2u);
    EXPECT_NEAR(distances[0], distances[1], 0.5f);
}

TEST_F(HomeTest, OnlyWhatAsksForNothingIsRed) {
    Reach(40);
    StartAdverts();
    Object& home = Open("MainWindow");
    EXPECT_EQ(GetMark(home, "TurnTable"), "badge_blue") << "a spin for a video";
    Store::Get().SetInt(freeSpins, 1);
    EXPECT_EQ(GetMark(home, "TurnTable"), "badge_alert");
}

TEST_F(HomeTest, AWheelThatIsReadyMovesSoonAndThenEveryTenSeconds) {
    Reach(40);
    TurnTableManager::GetInstance().ResetIfNewDay();
    Store::Get().SetInt(freeSpins, 1);
    Object& home = Open("MainWindow");
    const std::vector<Image*> images = home.GetAll<Image>();
    const auto wheel = std::ranges::find(images, "prize_wheel", [](const Image* image) { return image->picture; });
    std::vector<int> moves;
    for (int second = 0; second < 20; ++second) {
        Run(0.2f);
        if ((*wheel)->GetObject().rotation != 0) moves.push_back(second);
        Run(0.8f);
    }
    EXPECT_EQ(moves, (std::vector{4, 14}));
}

TEST_F(HomeTest, ATaskThatBeginsTakesItsPlaceAtOnce) {
    Reach(30);
    Object& home = Open("MainWindow");
    Run(0.5f);
    BeginTask();
    MainWindow::GetInstance()->RefreshProgress("EveryDay", false);
    EXPECT_EQ(std::ranges::count(GetShown(home.GetAll<HomeButtons>().front()->GetObject()), "EveryDay"), 1);
}

TEST_F(HomeTest, TheStarPrizeCountsUpWithTheStarsThatArrive) {
    Reach(12);
    player.CollectStarNum = 21;
    CurrentLevel::mNewStars = 3;
    Object& home = Open("MainWindow");
    for (const char* shown : {"18/20", "19/20", "20/20", "21/20"}) {
        EXPECT_EQ(GetText(home, "/20"), shown);
        MainWindow::GetInstance()->AddStarPrizeStar();
    }
}

TEST_F(HomeTest, AStarThatArrivesSparklesButShakesNothing) {
    Reach(12);
    Object& home = Open("MainWindow");
    Run(2);
    const HomeButton& chest = *home.GetAll<HomeButtons>().front()->Find("StarPrize");
    const std::size_t parts = chest.GetObject().GetChildren().size();
    MainWindow::GetInstance()->AddStarPrizeStar();
    Run(0.1f);
    EXPECT_EQ(chest.GetObject().GetChildren().size(), parts + 1);
    EXPECT_EQ(chest.GetObject().scale.x, 1);
}

TEST_F(HomeTest, TheCoinsWaitForThoseThatFly) {
    player.Gold = 500;
    Open("PropCollectWindow"); // as on the map
    Object& home = Open("MainWindow");
    player.Gold = 600;
    FlyCoins({}, 10);
    Run(0.7f);
    EXPECT_EQ(GetText(home, "500"), "500");
    Run(0.1f); // the first one has landed
    EXPECT_EQ(GetText(home, "510"), "510");
    Run(1);
    EXPECT_EQ(GetText(home, "600"), "600");
}

TEST_F(HomeTest, EachCoinThatArrivesShakesTheCounter) {
    const Object& counter = *Open("MainWindow").GetAll<TopBarWidget>().front()->GetObject().GetChildren().back();
    FlyCoins({}, 10);
    Run(0.7f);
    for (int coin = 0; coin < 10; ++coin) {
        Run(0.1f);
        EXPECT_TRUE(counter.scale != (Vec2{1, 1})) << coin;
    }
}

TEST_F(HomeTest, MarkersFlyIntoTheirButtonOrEndAtOnce) {
    int ends = 0, arrivals = 0;
    const auto fly = [&] {
        const CollectWindow::Flight flight{.text = "+3", .picture = "task_bomb", .arrived = [&] { ++arrivals; }};
        CollectWindow::Fly("EveryDayCollectWindow", flight, {&panels, [&] { ++ends; }});
    };
    fly(); // nobody is at home
    EXPECT_EQ(ends, 1);
    Reach(30);
    BeginTask();
    const HomeButton& button = *Open("MainWindow").GetAll<HomeButtons>().front()->Find("EveryDay");
    Run(2);
    fly();
    Run(1.4f);
    EXPECT_EQ(std::pair(ends, arrivals), std::pair(1, 1));
    EXPECT_TRUE(PanelHelper::IsShown("EveryDayCollectWindow"));
    EXPECT_EQ(button.GetObject().scale.x, 1);
    Run(0.2f);
    EXPECT_EQ(std::pair(ends, arrivals), std::pair(2, 2));
    EXPECT_NE(button.GetObject().scale.x, 1) << "it shakes";
    EXPECT_FALSE(PanelHelper::IsShown("EveryDayCollectWindow"));
}

TEST_F(HomeTest, ChestsAndGoldLevelsStandAtEveryTenthLevel) {
    TreasureChestManager& chests = TreasureChestManager::GetInstance();
    chests.Init();
    const std::map<int, int> nextChests{{0, 9}, {9, 19}, {10, 19}, {9999, 0}};
    for (const auto& [prizeLevel, next] : nextChests) {
        player.ProgressPrizeLevel = prizeLevel;
        EXPECT_EQ(chests.GetNextChestLevel(), next) << prizeLevel;
    }
    GoldLevelManager& golds = GoldLevelManager::GetInstance();
    golds.Init();
    constexpr int last = ProgressManager::LevelCount - 1;
    for (const int index : {29, 38, 40, -1, last + 10}) EXPECT_FALSE(golds.GetGoldLevel(index)) << index;
    ASSERT_TRUE(golds.GetGoldLevel(39));
    EXPECT_EQ(golds.GetGoldLevel(last)->mLevelText, std::to_string(last + 1));
    golds.SetGoldCount(-5);
    EXPECT_EQ(golds.GetGoldCount(), 0);
}

TEST_F(HomeTest, EachButtonOpensAWindow) {
    Reach(60);
    const Object& home = Open("MainWindow");
    for (const HomeButtonInfo& button : GetHomeButtons()) {
        if (*button.event) OpenEvent(button.event);
        if (button.costs) continue;
        EXPECT_TRUE(PanelHelper::IsOnTop(home));
        button.Tap();
        EXPECT_FALSE(PanelHelper::IsOnTop(home)) << button.name;
        for (const auto& window : panels.GetObject().GetChildren())
            if (window.get() != &home && window->IsActive()) window->SetActive(false);
    }
}

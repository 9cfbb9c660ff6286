// How the lobby's pages are turned, and what it counts.
#include "game/map/lobby/SmallLevelSelectWindow.h"

#include "game/daily/chests/WinPrize.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/shop/window/ShopItemWidget.h"
#include "tests/app/WindowTest.h"

#include <cmath>

class LobbyTest : public WindowTest {
protected:
    SmallLevelSelectWindow& OpenLobby() {
        world.SetCanvasSize({720, 1280});
        panels.GetObject().SetSize({720, 1280});
        Reach(41);
        Open("MainWindow"); // as on the map
        return *Open("SmallLevelSelectWindow").Get<SmallLevelSelectWindow>();
    }

    void Drag(Vec2 way) {
        const Vec2 from{360, 700};
        world.GetInput().Press(from);
        world.Tick();
        world.GetInput().Move(from + way);
        world.Tick();
        world.GetInput().Release(from + way);
        Run(0.5f);
    }

    SmallLevelSelectWindow& lobby = OpenLobby();
};

TEST_F(LobbyTest, ADragTurnsThePageOrScrollsItsList) {
    using enum LobbyTab;
    const Object& list = lobby.GetObject().GetAll<ShopItemWidget>().front()->GetObject();
    const Object& content = *list.GetChildren().front()->Get<ScrollView>()->GetContent();
    const struct {
        LobbyTab page;
        Vec2 way;
        LobbyTab next;
        bool scrolls;
    } cases[] = {
        {home, {-50, 0}, home, false},  {home, {-51, 0}, ranking, false}, {home, {51, 100}, shop, false},
        {shop, {-60, 0}, home, false},  {shop, {60, 0}, shop, false},     {shop, {-60, 30}, shop, true},
        {shop, {-40, 20}, shop, false}, {ranking, {60, 30}, home, false}, // without a login there is no list
    };
    for (const auto& [page, way, next, scrolls] : cases) {
        SCOPED_TRACE(testing::Message() << int(page) << " by " << way.x << " " << way.y);
        lobby.ShowTab(page);
        Run(0.5f);
        const float before = content.position.y;
        Drag(way);
        EXPECT_EQ(content.position.y != before, scrolls);
        EXPECT_EQ(std::lround((360 - list.ToCanvas().x) / 720), int(next) - int(shop));
    }
}

TEST_F(LobbyTest, TheTabOfThePageThatIsShownAnswersATap) {
    lobby.ShowTab(LobbyTab::shop);
    Run(1);
    const std::vector<Image*> images = lobby.GetObject().GetAll<Image>();
    const auto icon = std::ranges::find_if(
        images, [](const Image* image) { return image->picture == "icon_shop" && image->GetObject().IsShown(); });
    ASSERT_NE(icon, images.end());
    world.Tap((*icon)->GetObject().ToCanvas());
    Run(0.15f);
    EXPECT_GT((*icon)->GetObject().scale.x, 1.2f);
}

TEST_F(LobbyTest, LinesDivideTheTabsWhicheverIsTheWidest) {
    for (const auto& [tab, places] : {std::pair(LobbyTab::shop, std::pair(300.f, 510.f)),
                                      {LobbyTab::home, {210, 510}},
                                      {LobbyTab::ranking, {210, 420}}}) {
        lobby.ShowTab(tab);
        Run(0.5f);
        std::vector<float> lines;
        for (const Image* image : lobby.GetObject().GetAll<Image>())
            if (image->GetObject().GetSize() == Vec2{3, 64}) lines.push_back(image->GetObject().ToCanvas().x);
        EXPECT_EQ(lines, (std::vector{places.first, places.second})) << int(tab);
    }
}

TEST_F(LobbyTest, LivesCountUpWithThoseThatArrive) {
    player.Live = 2;
    Run(1.1f);
    player.Live = 4;
    const Text& lives = *lobby.GetObject().GetAll<TopBarWidget>().front()->GetObject().GetAll<Text>().front();
    for (const char* const shown : {"2", "3", "4", "4"}) {
        EXPECT_EQ(lives.text, shown);
        lobby.StepLivesCounter();
    }
    players.AddInfiniteLifeHours(1);
    Run(1.1f);
    lobby.StepLivesCounter();
    EXPECT_EQ(lives.text, "~");
}

TEST_F(LobbyTest, TellsOnlyOfUnlimitedLivesHowLongTheyLastButMoreExactlyThanHome) {
    const auto getRest = [&](const char* window) {
        return Get(window).GetAll<TopBarWidget>().front()->GetObject().GetAll<Label>().front()->text;
    };
    EXPECT_EQ(getRest("MainWindow"), "Full");
    EXPECT_EQ(getRest("SmallLevelSelectWindow"), "");
    players.AddInfiniteLifeHours(50);
    Run(1.1f);
    EXPECT_EQ(getRest("MainWindow"), "2d1h");
    EXPECT_EQ(getRest("SmallLevelSelectWindow"), "2d1h59m59s");
}

TEST_F(LobbyTest, TellsHowManyCoinsThereAre) {
    player.Gold = 870;
    Run(1.1f);
    EXPECT_EQ(lobby.GetObject().GetAll<TopBarWidget>().front()->GetObject().GetAll<Text>().back()->text, "870");
}

TEST_F(LobbyTest, PlaysOnceTheStreakHasBeenExplained) {
    for (const bool isExplained : {false, true}) {
        if (isExplained) PushLevelManager::GetInstance().SetHasTip();
        Tap(lobby.GetObject(), "Play");
        Run(1);
        EXPECT_EQ(PanelHelper::IsShown("LevelPreviewWindow"), isExplained);
    }
}

TEST_F(LobbyTest, PaysForWonLevels) {
    for (const int wins : {15, 20}) {
        for (int won = 0; won < wins; ++won) {
            lobby.GetObject().SetActive(false);
            lobby.GetObject().SetActive(true);
            Run(0.1f);
            EXPECT_FALSE(PanelHelper::IsShown("PresentItemWindow")) << won << " of " << wins;
            WinPrize::GetInstance().AddWin();
        }
        HomeSubUI::mIsWinBack = true;
        const int gold = player.Gold;
        lobby.GetObject().SetActive(false);
        lobby.GetObject().SetActive(true);
        Run(0.6f);
        EXPECT_TRUE(PanelHelper::IsShown("PresentItemWindow"));
        EXPECT_GT(player.Gold, gold);
        PanelHelper::Close("PresentItemWindow");
    }
}

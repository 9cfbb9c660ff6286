// From the map's first tick to the moment when the player may tap: whatever flies or opens on the way, that moment comes.
#include "engine/scene/Scenes.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/TreasureChestManager.h"
#include "game/board/GameStatus.h"
#include "game/daily/sign/SevenDayPrize.h"
#include "game/events/collect/keys/KeyActivityManager.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "game/map/home/HomeButtons.h"
#include "game/map/home/MainWindow.h"
#include "game/map/level/LevelPoint.h"
#include "game/map/level/ZazeMap.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/shop/PurchaseGrant.h"
#include "tests/app/OpenEvent.h"
#include "tests/app/WindowTest.h"

class ComingHomeTest : public WindowTest {
protected:
    void ComeHome(int level = 0, float seconds = 3) {
        Reach(level);
        CurrentLevel::mLevelInfo = nullptr;
        GameStatus::sCurrent = {};
        CurrentLevel::StandOnMap(level);
        LevelManager::SetToScene(SceneType::level_Main);
        world.GetScenes().Load("MapScene");
        Run(seconds);
    }
    bool IsFree() { // home hears the back key
        PanelHelper::Close("ExitConfirmWindow");
        world.GetInput().Type({Key::Back, ""});
        world.Tick();
        return PanelHelper::IsShown("ExitConfirmWindow");
    }
};

TEST_F(ComingHomeTest, OnlyAfterAChangeOfSceneHomeWaitsForTheCurtain) {
    const auto wait = [&] {
        int ticks = 0;
        while (!IsFree() && ticks < 300) ++ticks;
        return float(ticks) / 60;
    };
    ComeHome(0, 0);
    EXPECT_NEAR(wait(), 0.5f, 0.1f);
    LevelManager::SwitchScene(SceneType::level_Main, SceneType::level_Main);
    Run(1.05f); // until the old one has gone
    while (!MainWindow::GetInstance()) world.Tick();
    EXPECT_NEAR(wait(), 1.5f, 0.1f);
}

TEST_F(ComingHomeTest, WaitsForAFlightAsLongAsItMayStillEnd) {
    SetTime("2026-01-03 12:00:00"); // a Saturday
    Reach(41);
    PushLevelManager::GetInstance().SetHasTip();
    KeyActivityManager& keys = KeyActivityManager::GetInstance();
    keys.TryOpen();
    for (const bool arrives : {true, false}) {
        keys.AddLevelWin();
        ComeHome(41, 0);
        for (int ticks = 0; !PanelHelper::IsShown("KeyActivityCollectWindow") && ticks < 300; ++ticks) world.Tick();
        EXPECT_FALSE(IsFree());
        if (!arrives) PanelHelper::GetInstance()->DestroyWindow("KeyActivityCollectWindow"); // nobody will call
        Run(arrives ? 3 : 1);
        EXPECT_TRUE(IsFree());
    }
}

// Otherwise they would change their places before his eyes.
TEST_F(ComingHomeTest, WhatBeginsHasItsButtonWithAllOthers) {
    SevenDayPrize& gift = SevenDayPrize::GetInstance();
    for (int start = 0; start < 2; ++start) gift.Init();
    gift.AddMapEntryCount(); // with the next one it can be claimed
    ComeHome(60, 0.1f);
    EXPECT_TRUE(world.GetRoot().GetAll<HomeButtons>().front()->Find("Sign")->GetObject().IsShown());
}

TEST_F(ComingHomeTest, APurchaseThatComesDuringTheStartIsShownOnTheMap) {
    panels.GetObject().Destroy(); // no scene yet
    world.Tick();
    PurchaseGrant::Grant(7);
    ComeHome();
    EXPECT_TRUE(PanelHelper::IsShown("MultiItemGetWindow"));
    PanelHelper::Close("MultiItemGetWindow");
    Run(1);
    EXPECT_TRUE(IsFree());
}

// As when the screen changes its size, or when another phone was further.
TEST_F(ComingHomeTest, TheMapMayBeShownAnewWhileThePlayerWalksOn) {
    for (const int reached : {5, 9}) {
        ComeHome(5);
        CurrentLevel::mMapFromLevel = 4;
        world.GetScenes().Load("MapScene");
        Run(0.1f);
        const ZazeMap& map = *ZazeMap::GetInstance();
        const MapAvatar& avatar = *world.GetRoot().GetAll<MapAvatar>().front();
        while (avatar.GetStripPosition() == map.GetLevelPosition(4)) world.Tick();
        if (reached > 5) {
            Reach(reached);
            CurrentLevel::StandOnMap(reached);
        }
        players.mAc_Refresh();
        Run(2);
        EXPECT_TRUE(IsFree()) << reached;
        EXPECT_EQ(avatar.GetStripPosition(), map.GetLevelPosition(reached));
    }
}

TEST_F(ComingHomeTest, TheThiefsWindowMayGoWithoutAWord) {
    Object& object = world.GetRoot().AddChild("strategies");
    FeatureAndStrategyManager& strategies = object.Add<FeatureAndStrategyManager>();
    object.SetActive(true);
    for (int win = 0; win < 18; ++win) strategies.AddPassLevel(); // he comes to the keenest ones
    PushLevelManager::GetInstance().SetHasTip();
    ComeHome(100);
    EXPECT_TRUE(PanelHelper::IsShown("CatchThiefStartWindow"));
    PanelHelper::Close("CatchThiefStartWindow");
    Run(10);                                                      // he runs away
    EXPECT_TRUE(PanelHelper::IsShown("StarCollectNoticeWindow")); // home goes on with the next one
}

TEST_F(ComingHomeTest, AChestThatWasOpenedLeavesTheMap) {
    const auto countChests = [&] {
        int count = 0;
        for (const Image* image : world.GetRoot().GetAll<Image>())
            count += image->picture == "chest_blue" && image->GetObject().IsShown();
        return count;
    };
    TreasureChestManager::GetInstance().Init();
    world.GetRoot().SetSize({720, 1280});
    ComeHome(10);
    Object& chest = Get("TreasureChestWindow");
    const int before = countChests();
    Tap(chest, "Open!");
    Run(4);
    Tap(chest, "Claim");
    Run(2);
    EXPECT_EQ(countChests(), before - 1);
}

// Those of levels that aren't reached yet only stand there.
TEST_F(ComingHomeTest, AChestLeadsIntoItsLevel) {
    OpenEvent("GoldLevelActivityManager"); // then no chest opens by itself
    TreasureChestManager::GetInstance().Init();
    world.GetRoot().SetSize({720, 1280});
    ComeHome(10);
    std::vector<Object*> chests;
    for (Image* image : world.GetRoot().GetAll<Image>())
        if (image->picture == "chest_blue" && image->GetObject().IsShown() && image->GetObject().catchesTaps)
            chests.push_back(&image->GetObject());
    ASSERT_EQ(chests.size(), 1u);
    chests[0]->Get<PointerListener>()->onClick(chests[0]);
    EXPECT_TRUE(PanelHelper::IsShown("LevelPreviewWindow"));
}

// Or the levels would count down along the road, or lead elsewhere.
TEST_F(ComingHomeTest, ThePlayerStandsOnHisLevel) {
    world.SetCanvasSize({720, 1280});
    for (const int level : {0, 8, 3549}) {
        ComeHome(level);
        const Vec2 player = world.GetRoot().GetAll<MapAvatar>().front()->GetObject().ToCanvas();
        const auto points = world.GetRoot().GetAll<LevelPoint>();
        const LevelPoint* const nearest = *std::ranges::min_element(points, {}, [&](const LevelPoint* point) {
            return point->GetObject().IsShown() ? (point->GetObject().ToCanvas() - player).Length() : 1e9f;
        });
        EXPECT_TRUE(Says(nearest->GetObject(), std::to_string(level + 1))) << level;
    }
}

// Scenes follow each other behind the overlay, and impatient players end where they wanted to go.
#include "engine/scene/Template.h"
#include "game/app/loading/LoadingWindow.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/shop/rewards/ShowRewards.h"
#include "tests/app/AppTest.h"

using enum SceneType;

class LevelManagerTest : public AppTest {
protected:
    LevelManagerTest() {
        Template::LoadAll("game");
        world.GetScenes().Load("MapScene");
        Run(0.1f);
    }
    bool IsIn(const char* scene) { return world.GetScenes().Get(scene); }
};

TEST_F(LevelManagerTest, TheOldSceneGoesBeforeTheNewOneComes) {
    const AudioManager& audio = world.GetRoot().AddChild("audio").Add<AudioManager>();
    LevelManager::SwitchScene(level_Main, level_GamePlay);
    EXPECT_FALSE(LevelManager::IsReturningToMap());
    Run(0.95f);
    EXPECT_TRUE(IsIn("MapScene"));
    EXPECT_TRUE(IsIn("LoadingScene"));
    AudioManager::PlayMusic("music_loading", true); // too late
    Run(0.1f);
    EXPECT_FALSE(IsIn("MapScene"));
    EXPECT_EQ(audio.GetMusicName(), "");
    EXPECT_FALSE(IsIn("GameScene"));
    Run(0.1f);
    EXPECT_TRUE(IsIn("GameScene"));
    EXPECT_TRUE(PanelHelper::GetInstance());
    EXPECT_TRUE(IsIn("LoadingScene"));
    Run(1.6f);
    EXPECT_FALSE(IsIn("LoadingScene"));
}

TEST_F(LevelManagerTest, WhatComesWhileASceneLeavesIsShownLater) {
    LevelManager::SwitchScene(level_Main, level_GamePlay);
    for (const float seconds : {0.5f, 0.55f}) { // under the clouds, and between the scenes
        Run(seconds);
        ShowRewards({{}});
        EXPECT_EQ(TakeUnseenRewards().size(), 1u) << seconds;
    }
    Run(0.2f);
    ShowRewards({{}});
    EXPECT_TRUE(TakeUnseenRewards().empty());
}

TEST_F(LevelManagerTest, AnotherWishWaitsForItsTurn) {
    LevelManager::SwitchScene(level_Main, level_GamePlay);
    Run(0.5f);
    LevelManager::SwitchScene(level_Main, level_GamePlay); // tapped twice
    LevelManager::SwitchScene(level_Main, level_Main);
    Run(2);
    EXPECT_TRUE(IsIn("GameScene"));
    Run(0.3f);
    EXPECT_TRUE(LevelManager::IsReturningToMap());
    Run(3);
    EXPECT_TRUE(IsIn("MapScene"));
    EXPECT_FALSE(IsIn("GameScene"));
}

TEST_F(LevelManagerTest, OnlyASceneThatIsSeenHearsThePlayer) {
    const auto goBack = [&] {
        world.GetInput().Type({Key::Back, ""});
        world.Tick();
        return PanelHelper::IsShown("ExitConfirmWindow");
    };
    Run(3);
    EXPECT_TRUE(goBack());
    PanelHelper::Close("ExitConfirmWindow");
    LevelManager::SwitchScene(level_Main, level_GamePlay);
    Run(0.5f);
    EXPECT_FALSE(goBack());
    Run(1.6f);
    EXPECT_TRUE(IsIn("LoadingScene")); // but open
    EXPECT_FALSE(LoadingWindow::HidesScreen());
}

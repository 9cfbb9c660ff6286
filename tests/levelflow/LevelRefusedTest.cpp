// When a level can't be loaded, the player is told so and comes back to the map.
#include "engine/scene/Template.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/windows/PanelHelper.h"
#include "tests/app/AppTest.h"

using LevelRefusedTest = AppTest;

TEST_F(LevelRefusedTest, LeadsBackToTheMapWithoutCostingALife) {
    Template::LoadAll("game");
    world.SetCanvasSize({720, 1280});
    LevelInfo level;
    level.mFileName = "no_such_level";
    CurrentLevel::mLevelInfo = &level;
    world.GetScenes().Load("GameScene");
    Run(1);
    ASSERT_TRUE(PanelHelper::IsShown("LevelRefusedWindow"));
    world.Tap({360, 550}); // OK
    Run(4);
    EXPECT_TRUE(world.GetScenes().Get("MapScene"));
    LoadManagers();
    EXPECT_EQ(player.Live, PlayerDataManager::MaxLive);
    CurrentLevel::mLevelInfo = nullptr;
}

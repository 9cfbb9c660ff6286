// When a level can't be loaded, the player is told so and comes back to the map.
#include "game/levelflow/start/LevelEntry.h"

#include "game/app/levels/CurrentLevel.h"
#include "tests/app/WindowTest.h"

using LevelRefusedTest = WindowTest;

TEST_F(LevelRefusedTest, LeadsBackToTheMapWithoutCostingALife) {
    world.SetCanvasSize({720, 1280});
    LevelInfo level;
    level.mFileName = "no_such_level";
    OpenLevel(level);
    Tap(Get("LevelPreviewWindow"), "Play");
    Run(4);
    ASSERT_TRUE(PanelHelper::IsShown("LevelRefusedWindow"));
    world.Tap({360, 550}); // OK
    Run(4);
    EXPECT_TRUE(world.GetScenes().Get("MapScene"));
    LoadManagers();
    EXPECT_EQ(player.Live, PlayerDataManager::MaxLive);
    CurrentLevel::mLevelInfo = nullptr;
}

// A streak of wins, and what ends it.
#include "game/levelflow/start/PushLevelManager.h"

#include "game/app/levels/CurrentLevel.h"
#include "tests/app/AppTest.h"

// Adds wins to the one shared manager and reads the streak back, with Init standing for a new
// start of the game.
struct PushLevelManagerTest : AppTest {
    PushLevelManager& manager = PushLevelManager::GetInstance();
};

TEST_F(PushLevelManagerTest, CountsFromLevel16On) {
    Reach(14);
    manager.Init();
    manager.AddLevelWin();
    EXPECT_EQ(manager.GetWinCount(), 0);
    EXPECT_LT(manager.GetRemainingSeconds(), 0);

    // With 15 levels passed the 16th is next, and wins begin to count.
    Reach(15);
    for (int win = 0; win < 7; ++win) manager.AddLevelWin();
    manager.Init(); // the next start of the game
    EXPECT_EQ(manager.GetWinCount(), 7);
    EXPECT_EQ(PushLevelManager::GetCrown(7), 3);
    manager.ResetWinCount();
    manager.Init();
    EXPECT_EQ(manager.GetWinCount(), 0);
}

TEST_F(PushLevelManagerTest, EndsWithALoss) {
    Reach(15);
    manager.AddLevelWin();
    EXPECT_EQ(manager.GetWinCount(), 1);
    // Only the event is raised, so the manager has to be listening to it.
    onLevelLost();
    EXPECT_EQ(manager.GetWinCount(), 0);
}

// The clock of a level that is played against time.
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/levelflow/play/PropElement.h"
#include "game/minigames/SmallGameManager.h"
#include "game/minigames/timed/TimeLimitedLevelGamingWindow.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"
#include "tests/app/WindowTest.h"

// Runs a timed level with a board and its window, where a goal is met by writing the count of the
// first target directly instead of playing. The level info has to be chosen before the board and
// window are made. It is static, like hasLooks, so the destructor sets both back for the tests
// that follow. Time then passes through Run, and the texts and result windows are checked.
struct TimeLimitedLevelTest : WindowTest {
    GamePlay* game = nullptr;
    Object* window = nullptr;

    TimeLimitedLevelTest() {
        TimeLimitedLevelManager::GetInstance().Init();
        SmallGameManager::GetInstance().Init();
        GamePlay::mLevelInfo = SmallGameManager::GetInstance().ChooseByFile("qv_level_21001");
        GamePlay::hasLooks = false;
        world.SetCanvasSize({720, 1280});
        game = &world.GetRoot().AddChild("board").Add<GamePlay>();
        window = &Open("TimeLimitedLevelGamingWindow");
        game->LoadLevel(DrawLevel("at 0 0\nmoves 9\nscores 1 2 3\ngoal cube red 3\nboard\nr r r g\nb g b b\n"));
    }
    ~TimeLimitedLevelTest() override {
        GamePlay::hasLooks = true;
        GamePlay::mLevelInfo = nullptr;
    }
};

TEST_F(TimeLimitedLevelTest, RunsOut) {
    EXPECT_TRUE(Says(*window, "01:00"));
    EXPECT_TRUE(Says(*window, "0/3"));
    Run(60);
    EXPECT_TRUE(Says(*window, "00:00"));
    EXPECT_FALSE(PanelHelper::IsShown("SmallGameFailWindow"));
    Run(2);
    EXPECT_TRUE(PanelHelper::IsShown("SmallGameFailWindow"));
    // The goal is met after the time has run out, so stopping must not turn the loss into a win.
    game->mTargetList[0].mCount = 3; // too late
    TimeLimitedLevelGamingWindow::GetInstance()->EnableStopButton();
    Tap(*window, "Stop!");
    Run(3);
    EXPECT_FALSE(PanelHelper::IsShown("SmallGameWinWindow"));
    EXPECT_EQ(Store::Get().GetInt("pimMap_KeyPlayerIsInGame"), 0) << "leaving costs nothing";
}

// The goal is met after 10 of 60 seconds, so the clock must stay at 00:50 however long the player
// waits. The coins come when the button is enabled; the window follows about 2 seconds after the
// tap and must not pay again.
TEST_F(TimeLimitedLevelTest, StandsStillWhenAllIsReached) {
    Run(10);
    game->mTargetList[0].mCount = 3;
    Run(20);
    EXPECT_TRUE(Says(*window, "00:50"));
    TimeLimitedLevelGamingWindow::GetInstance()->EnableStopButton();
    EXPECT_EQ(player.Gold, 150) << "he has won, whatever comes";
    Tap(*window, "Stop!");
    Run(1.9f);
    EXPECT_FALSE(PanelHelper::IsShown("SmallGameWinWindow"));
    Run(0.2f);
    EXPECT_TRUE(PanelHelper::IsShown("SmallGameWinWindow"));
    EXPECT_EQ(player.Gold, 150);
}

// While the lesson is open the clock stands and no tool can be used. Its window is then destroyed
// without being closed, and the lock on the tools, which is static, must be lifted all the same.
TEST_F(TimeLimitedLevelTest, WhoLeavesDuringItsLessonFindsHisToolsElsewhere) {
    Open("GuideWindow_Simple");
    Run(1);
    EXPECT_TRUE(Says(*window, "01:00")) << "the clock waits";
    EXPECT_EQ(PropElement::mCurCanUseProp, PrizeType::none);
    panels.GetObject().Destroy(); // with the scene
    world.Tick();
    EXPECT_EQ(PropElement::mCurCanUseProp, PrizeType::autoMax);
}

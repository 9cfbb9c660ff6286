// The display around the board, with its tools and the ways out of a level.
#include "game/levelflow/play/GameWindow.h"

#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/board/records/EveryDayTaskType.h"
#include "game/levelflow/play/LossesWidget.h"
#include "game/levelflow/play/ToolBar.h"
#include "game/levelflow/start/PushLevelManager.h"
#include "tests/app/WindowTest.h"

class GameWindowTest : public WindowTest {
protected:
    GameWindowTest() {
        panels.GetObject().SetSize({720, 1280});
        Reach(12);
        level.mLevelText = "1";
        GamePlay::mLevelInfo = &level;
        GamePlay::hasLooks = false;
        game = &world.GetRoot().AddChild("board").Add<GamePlay>();
        PanelHelper::Open("GameWindow");
        game->LoadLevel(DrawLevel("at 0 0\nmoves 9\nscores 320 710 1000\ngoal cube red 3\ngoal box 1\n"
                                  "B = box level 1\nboard\nr r r g\nB g b b\n"));
        Run(1);
    }
    ~GameWindowTest() override {
        GamePlay::hasLooks = true;
        GamePlay::mLevelInfo = nullptr;
    }

    static std::string Read(const char* name) {
        for (Text* text : GameWindow::GetInstance()->GetObject().GetAll<Text>())
            if (text->GetObject().name == name && text->GetObject().IsShown()) return text->text;
        return "none";
    }
    static Object* GetTool(int index) { return ToolBar::GetInstance()->GetTool(index); }

    GamePlay* game = nullptr;
    LevelInfo level;
    GameStatus& status = GamePlay::mGameStatus;
};

TEST_F(GameWindowTest, FollowsTheLevel) {
    EXPECT_EQ(Read("TextMoveNum"), "9");
    EXPECT_EQ(Read("Text_Target_Num"), "3");
    EXPECT_NE(GameWindow::GetInstance()->GetTargetScreenPosition(1), Vec2());
    EXPECT_EQ(GameWindow::GetInstance()->GetTargetScreenPosition(4), Vec2());
    game->mTargetList[0].mArrived = 2;
    status.mMovesUsed = 4;
    status.mScore = 2000;
    Run(1.5f);
    EXPECT_EQ(Read("TextMoveNum"), "5");
    EXPECT_EQ(Read("Text_Target_Num"), "1");

    const auto countStars = [&] {
        int count = 0;
        for (Image* image : GameWindow::GetInstance()->GetObject().GetAll<Image>())
            count += image->picture == "star" && image->GetObject().IsShown();
        return count;
    };
    EXPECT_EQ(countStars(), 0) << "the bar takes its time";
    Run(0.2f);
    EXPECT_EQ(countStars(), 1);
    Run(4);
    EXPECT_EQ(countStars(), 3);
    status.mScore = status.mFullStarScore = 0; // a level without a goal for the score
    Run(0.1f);
    EXPECT_EQ(countStars(), 0);
}

TEST_F(GameWindowTest, HandsOutTools) {
    player.HammerNum = 2;
    player.CrossRocketNum = 0;
    Run(0.1f);
    world.Tap(GetTool(2)->ToCanvas()); // not open before level 17
    world.Tick();
    EXPECT_EQ(status.mPropMode, PropMode::none);

    for (const PropMode inHand : {PropMode::hammer, PropMode::none, PropMode::hammer}) {
        for (int taps = 0; taps < 2; ++taps) { // a double tap counts once
            world.Tap(GetTool(0)->ToCanvas());
            Run(0.1f);
        }
        EXPECT_EQ(status.mPropMode, inHand);
        Run(0.7f);
    }
    world.GetInput().Type({Key::Back, ""});
    world.Tick();
    EXPECT_FALSE(PanelHelper::IsShown("QuitConfirmWindow"));

    game->TapCell({0, 0});
    Run(0.5f);
    EXPECT_EQ(player.HammerNum, 1);
    EXPECT_EQ(status.mPropMode, PropMode::none);
    EXPECT_TRUE(game->GetItemAt(0, 0)) << "the hammer is still in the air";
    EXPECT_EQ(status.mEndHoldCount, 1);
    Run(0.6f);
    EXPECT_EQ(game->mTargetList[1].mCount, 1);
    EXPECT_EQ(status.mEndHoldCount, 0);
    EXPECT_EQ(status.mMovesUsed, 0);
    const auto images = GameWindow::GetInstance()->GetObject().GetAll<Image>();
    const Image* const pause = *std::ranges::find(images, "round_blue", &Image::picture);
    EXPECT_TRUE(pause->GetObject().catchesTaps) << "it answers again";
}

TEST_F(GameWindowTest, QuittingCostsOneLifeAndEndsTheLevel) {
    player.Live = 3;
    world.GetInput().Type({Key::Back, ""});
    Run(0.7f);
    ASSERT_TRUE(PanelHelper::IsShown("QuitConfirmWindow"));
    for (const Text* label : Get("QuitConfirmWindow").GetAll<Text>())
        if (label->text == "Quit")
            for (int taps = 0; taps < 2; ++taps) world.Tap(label->GetObject().ToCanvas()); // a nervous finger
    Run(0.5f);
    EXPECT_EQ(player.Live, 2);
    EXPECT_TRUE(status.mResultShown);
    EXPECT_FALSE(PanelHelper::IsShown("QuitConfirmWindow"));
    world.GetInput().Type({Key::Back, ""}); // the level is over
    Run(0.1f);
    EXPECT_FALSE(PanelHelper::IsShown("QuitConfirmWindow"));
}

TEST_F(GameWindowTest, NoHeartBreaksWhileLivesAreEndless) {
    const auto countHearts = [&] {
        PanelHelper::Open("QuitConfirmWindow");
        Run(0.5f);
        const std::vector<Image*> images = panels.GetWindow("QuitConfirmWindow")->GetAll<Image>();
        PanelHelper::Close("QuitConfirmWindow");
        return std::ranges::count_if(images, [](const Image* image) {
            return image->picture == "heart_broken_big" && image->GetObject().IsActive();
        });
    };
    EXPECT_EQ(countHearts(), 1);
    players.AddInfiniteLifeHours(0.5f);
    EXPECT_EQ(countHearts(), 0);
}

TEST_F(GameWindowTest, QuittingShowsWhatIsLost) {
    Reach(15);
    PushLevelManager& streak = PushLevelManager::GetInstance();
    LevelCounts counts{.task = EveryDayTaskType::createBomb};
    const Handler counted(findLevelCounts, [&] { return counts; });
    const struct {
        int wins, bombs, bells;
        const char* pictures;
    } cases[] = {{0, 0, 0, " heart_broken_big"},
                 {4, 0, 0, " crown_3"},
                 {1, 0, 3, " crown_1 icon_plus bell"},
                 {0, 2, 3, " task_bomb icon_plus bell"},
                 {2, 2, 3, " crown_2 icon_plus task_bomb icon_plus bell"}};
    for (const auto& each : cases) {
        streak.ResetWinCount();
        for (int win = 0; win < each.wins; ++win) streak.AddLevelWin();
        counts.taskSteps = each.bombs, counts.bells = each.bells;
        PanelHelper::Open("QuitConfirmWindow");
        std::string pictures;
        Object& losses = panels.GetWindow("QuitConfirmWindow")->GetAll<LossesWidget>().front()->GetObject();
        for (const Image* image : losses.GetAll<Image>())
            if (image->GetObject().IsShown()) pictures += " " + image->picture;
        EXPECT_EQ(pictures, each.pictures);
        PanelHelper::Close("QuitConfirmWindow");
    }
}

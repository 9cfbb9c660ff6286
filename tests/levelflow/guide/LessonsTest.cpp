// Whole lessons, as the first who reaches their levels gets them: only what is taught can be tapped.
#include "game/app/player/Prize.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/play/ToolBar.h"
#include "tests/app/WindowTest.h"

// Plays the lessons of the early levels from their first window to the free board. Begin brings
// the player to a level and loads its scene; the touch helpers then tap real points of the canvas,
// so whatever a lesson blocks is blocked here too. Each test taps what is forbidden first and sees
// that nothing happens, then does what is taught, and at last checks that the window is gone and
// the game open again.
class LessonsTest : public WindowTest {
protected:
    LessonsTest() { world.SetCanvasSize({720, 1280}); }
    ~LessonsTest() override { GamePlay::mLevelInfo = nullptr; }

    void Begin(int number) {
        Reach(number - 1);
        GamePlay::mLevelInfo = ProgressManager::GetInstance().GetLevel(number - 1);
        world.GetScenes().Load("GameScene");
        Run(9); // its goals were shown
    }
    void Touch(Vec2 point) {
        world.Tap(point);
        Run(0.1f);
    }
    void Touch(CellPos cell) { Touch(GamePlay::GetInstance()->GetObject().ToCanvas(GetCentre(cell.mX, cell.mY))); }
    // Ticks after each tap, so that the game handles them one by one. The result is the level's
    // total so far, not the moves made by these taps; an empty list taps the whole board.
    int TouchAllBut(const std::vector<CellPos>& cells) { // how many moves have been made then
        GamePlay::GetInstance()->ForEachCell([&](const CellData& cell) {
            if (std::ranges::find(cells, CellPos{cell.mX, cell.mY}) != cells.end()) return;
            world.Tap(GamePlay::GetInstance()->GetObject().ToCanvas(GetCentre(cell.mX, cell.mY)));
            world.Tick();
        });
        return status.mMovesUsed;
    }
    void Take(int tool) {
        Touch(ToolBar::GetInstance()->GetTool(tool)->ToCanvas());
        Run(0.7f); // a double tap would count once
    }
    // Red alone stands for the brightness: 1 is full light, and less than 0.5 counts as dark.
    static float GetLight(Object& object) { return object.GetAll<Image>().front()->color.r; }

    GameStatus& status = GamePlay::mGameStatus;
};

TEST_F(LessonsTest, AToolIsGivenAndTriedOutForNothing) {
    const struct {
        int level;
        const char* window;
        CellPos target;
    } lessons[] = {{10, "GuideWindow_Hammer", {49, 81}},
                   {13, "GuideWindow_CrossRocket", {50, 48}},
                   {17, "GuideWindow_FerrisWheel", {50, 85}}};
    for (int tool = 0; tool < 3; ++tool) {
        const auto& [level, window, target] = lessons[tool];
        SCOPED_TRACE(window);
        CloudCount& count = *FindCount(PropElement::tools[tool].prize);
        // Starting from none, the 1 found below can only be the lesson's gift.
        count = 0;
        Begin(level);
        ASSERT_TRUE(PanelHelper::IsShown(window));
        EXPECT_EQ(count, 1);
        Touch(target);
        for (int other = 0; other < 3; ++other)
            if (other != tool) Take(other);
        EXPECT_EQ(status.mPropMode, PropMode::none);

        for (int taps = 0; taps < 2; ++taps) Take(tool); // nor can it be put back
        // A neighbour of the taught cell is tapped with the tool in hand: it must neither be hit
        // nor take the tool away.
        Touch(target + CellPos{-1, 0});
        EXPECT_EQ(status.mPropMode, PropElement::tools[tool].mode);
        Touch(target);
        EXPECT_EQ(status.mPropMode, PropMode::none);
        Run(4);
        EXPECT_FALSE(PanelHelper::IsShown(window));
        EXPECT_EQ(count, 1);
        EXPECT_EQ(status.mMovesUsed, 0);

        Take(tool);
        const ItemData& cube =
            *GamePlay::GetInstance()->GetElementsOfKind(EItemType::cube, false, false, false).front();
        Touch(CellPos{cube.mX, cube.mY});
        EXPECT_EQ(count, 0) << "from now on each costs one";
    }
}

TEST_F(LessonsTest, TheFirstTapsLeadToTheGoalsAndToEachBooster) {
    const struct {
        int level;
        const char* window;
        EItemType booster;
    } lessons[] = {{1, "Guide_1_Window", EItemType::none},
                   {2, "Guide_2_Window", EItemType::rocket},
                   {3, "Guide_3_Window", EItemType::bomb},
                   {4, "Guide_4_Window", EItemType::colorBall}};
    for (const auto& [level, window, booster] : lessons) {
        SCOPED_TRACE(window);
        Begin(level);
        ASSERT_TRUE(PanelHelper::IsShown(window));
        const std::vector<CellPos> taught = status.mGuideCells;
        EXPECT_EQ(TouchAllBut(taught), 0);
        Touch(taught.front());
        // The whole board is tapped, the taught cells too, and the count must stay at 1 until the
        // lesson goes on.
        EXPECT_EQ(TouchAllBut({}), 1) << "the board comes to rest";
        Run(1);
        std::vector<CellPos> left;
        for (const ItemData* const piece : GamePlay::GetInstance()->GetElementsOfKind(booster, true, false, false))
            left.push_back({piece->mX, piece->mY});
        // The first level teaches no booster, so nothing is left to tap there and its lesson ends
        // with a button. In the others the first tap has made the booster that is tapped next.
        EXPECT_EQ(left.empty(), level == 1);
        EXPECT_EQ(TouchAllBut(left), 1);
        if (left.empty()) {
            EXPECT_EQ(GetLight(*GameWindow::GetInstance()->GetGoalPanel()), 1);
            EXPECT_LT(GetLight(*ToolBar::GetInstance()->GetTool(0)), 0.5f) << "all else is dark";
            Tap(Get(window), "Continue");
        } else {
            Touch(left.front());
        }
        Run(4);
        EXPECT_FALSE(PanelHelper::IsShown(window));
        const int moves = status.mMovesUsed;
        // In level 2 the taught cubes are the first move and the rocket the second; in level 1 the
        // button costs none, so it stays at 1.
        EXPECT_EQ(moves, left.empty() ? 1 : 2);
        EXPECT_GT(TouchAllBut({}), moves) << "the board is the player's again";
    }
}

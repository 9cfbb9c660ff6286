// What flies above the board arrives, does its work, and holds nothing when it has landed.
#include "engine/scene/Template.h"
#include "game/board/play/overlays/BallLauncherWindow.h"
#include "game/board/play/overlays/BreadDropWindow.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"
#include "game/board/play/overlays/ItemCollectWindow.h"
#include "tests/board/BoardScene.h"

namespace {

struct Machine {
    const char* name;
    const char* settings; // B is a machine beside the tapped pair
    EItemType left;       // what the board has afterwards
    int count;
};

// Bubbles lie over cells and aren't elements of their own, so they are counted by the cells that
// carry one.
int Count(const BoardScene& board, EItemType kind) {
    if (kind != EItemType::bubble) return board.game.CountElementsOfKind(kind, true);
    return int(board.game.GetCellsWithOverlay(kind).size());
}

} // namespace

TEST(Overlays, MachinesDoTheirWork) {
    const Machine machines[] = {
        {"a basket throws two balls", "goal ball 9\nB = ball_basket", EItemType::ball, 2},
        {"a cannon shoots one bubble a hit", "goal bubble 9\nB = bubbleCannon_left", EItemType::bubble, 1},
        {"a launcher lets a balloon go", "goal balloon 9\nB = balloonLauncher_right", EItemType::balloon, 1},
        {"a container bursts into five bubbles", "B = bubbleContainer", EItemType::bubble, 5},
    };
    for (const Machine& machine : machines) {
        SCOPED_TRACE(machine.name);
        // The pair of red cubes at (0, 1) and (1, 1) is the only match on the board, and the
        // machine stands right beside it at (2, 1), so one play hits the machine once. The goals
        // ask for more than that hit brings and are still open when the pieces are counted.
        BoardScene board("goal cube red 90\ndrop cube green 1\n" + std::string(machine.settings) +
                         "\nboard\nr r B y b\no p o p o");
        board.Settle();
        board.Play(0, 1);
        board.Tick(300);
        EXPECT_EQ(Count(board, machine.left), machine.count) << board.Show();
        // An overlay that stayed busy or kept a child after 300 ticks would still be holding
        // something that has landed.
        for (const BoardOverlay* overlay : board.game.mOverlays->GetAll<BoardOverlay>()) {
            EXPECT_FALSE(overlay->IsBusy()) << overlay->GetObject().name;
            EXPECT_TRUE(overlay->GetObject().GetChildren().empty());
        }
    }
}

TEST(Overlays, AnIconIsSeenToLeaveFromThePartThatWasTaken) {
    Template::LoadAll("game");
    for (const std::string goal : {"huoJian autoMax", "dieHanTa autoMax", "paint_box autoMax", "bowling"}) {
        // The machine's name is the goal up to its first space. "bowling" has none, so find gives
        // npos and substr takes the whole word.
        const std::string machine = goal.substr(0, goal.find(' '));
        BoardScene board("goal " + goal + " 4\ndrop cube green 1\nM = " + machine + " size 2 level 4\nboard\n. .\nM .",
                         1, true);
        board.game.HitCell(0, 0);
        // After one tick the icon has only just appeared, so its position is still close to where
        // it set out. The size is asserted before the first child is read.
        board.Tick();
        const Object& icons = ItemCollectWindow::GetInstance().GetObject();
        ASSERT_EQ(icons.GetChildren().size(), 1) << machine;
        // The piece's position is turned into the space in which the icons fly, as the two can't
        // be compared otherwise. An icon that left from the middle of the piece would be at a
        // distance near zero.
        const Vec2 middle = BoardOverlay::ToFlightSpace(board.game.GetItemAt(0, 0)->GetLocalPosition());
        EXPECT_GT((icons.GetChildren()[0]->position - middle).Length(), 30) << machine;
    }
}

TEST(Overlays, ABreadWaitsForTheBoardToRest) {
    BoardScene board("goal bread 9\ndrop cube green 1\nboard\no p o\np o p");
    board.Settle();
    BreadDropWindow& breads = BreadDropWindow::GetInstance();
    // A reserved cell keeps the board from resting, so the bread is still queued after ten ticks.
    // Once the cell is released, a single tick sends it off, and while it flies the board isn't
    // idle either.
    board.game.ReserveCells({{0, 0}});
    breads.QueueBread({}, 7);
    board.Tick(10);
    EXPECT_TRUE(breads.HasPendingBread(7));
    board.game.ReserveCells({{0, 0}}, true);
    board.Tick();
    EXPECT_FALSE(breads.HasAnyPendingBread());
    EXPECT_FALSE(board.game.IsBoardIdle());
    board.Tick(60);
    EXPECT_EQ(Count(board, EItemType::bread), 1);
}

TEST(Overlays, AnotherLevelEndsWhatFlies) {
    const std::string drawing = "goal ball 9\ndrop cube green 1\nboard\no o p\np o p";
    BoardScene board(drawing);
    BallLauncherWindow::GetInstance().LaunchBall({});
    BreadDropWindow::GetInstance().QueueBread({}, 0);
    BubbleCannonWindow::GetInstance().ReleaseBubble({});
    // The same drawing is loaded again while a ball, a bread and a bubble are under way. The 200
    // ticks afterwards give a leftover time to land, and it would then show as a change to the
    // drawn cells.
    board.game.LoadLevel(DrawLevel("at 0 0\nmoves 20\nscores 1 2 3\n" + drawing));
    EXPECT_FALSE(board.game.IsAnythingInTheAir());
    board.Tick(200);
    EXPECT_EQ(board.Show(), "oop\npop\n");
    EXPECT_EQ(Count(board, EItemType::bubble), 0);
}

TEST(Overlays, ABubbleTakesACubeBeforeAnythingElse) {
    // There is one cube among six boxes, so a bubble that chose its cell by chance would mostly
    // land on a box.
    BoardScene board("goal bubble 9\ndrop cube green 1\nB = box\nboard\nB B B r B B B");
    BubbleCannonWindow::GetInstance().ReleaseBubble({});
    board.Tick(200);
    EXPECT_GT(board.game.GetCell(3, 0)->mBubble, 0) << board.Show();
}

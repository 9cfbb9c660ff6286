// Which taps somebody with sense prefers.
#include "game/autoplay/TapJudge.h"

#include "game/autoplay/AutoPlayer.h"
#include "game/board/level/LevelText.h"

#include <gtest/gtest.h>

// Both taps are named by column and row, from the lower left cell on.
TEST(TapJudge, PrefersWhatHelpsTheGoals) {
    // The last row of a drawing is row 0. In the first case {0, 0} is one of four reds that reach
    // up to the crate at {0, 2}, while {3, 0} belongs to a pair of greens three columns away from
    // it.
    const struct {
        const char* why;
        CellPos better, worse;
        std::string drawing;
    } cases[] = {
        {"beside a crate, not far from it", {0, 0}, {3, 0}, "goal box 1\nB = box\nboard\nB p o y\nr r y g\nr r b g\n"},
        {"beside the color that a piece minds",
         {0, 0},
         {2, 0},
         "goal box autoMax 1\nB = box red\nboard\nr B g\nr y g\n"},
        {"the rocket whose row holds crates",
         {0, 0},
         {0, 2},
         "goal box 3\nB = box\nR = rocket horizontal\nboard\nR y g p\nB y p g\nR p B B\n"},
        {"below a bear", {0, 0}, {2, 0}, "goal bear 1\nU = bear\nboard\nU b y\nr y g\nr b g\n"},
        {"an open penguin",
         {0, 0},
         {2, 0},
         "goal penguin 2\nO = penguin open\nC = penguin close\nboard\nO y C\nr b g\nr y g\n"},
        {"seven for a bomb, not two and two", {0, 0}, {4, 0}, "goal cube blue 9\nboard\nr r r y g\nr r r r g\n"},
    };
    AutoPlayer player;
    GamePlay& board = player.GetBoard();
    for (const auto& [why, better, worse, drawing] : cases) {
        board.LoadLevel(DrawLevel("moves 9\n" + drawing));
        // Groups are worked out before the judge looks at the board, since no tick runs here.
        board.UpdateGroups(false);
        TapJudge judge(board);
        const auto value = [&](CellPos place) {
            // These drawings don't say where they lie, so a place is counted from the lower left
            // corner of the loaded board, not from cell 0 0.
            return judge.Judge({board.mBorder.mMinX + place.mX, board.mBorder.mMinY + place.mY});
        };
        EXPECT_GT(value(better), value(worse)) << why;
    }
}

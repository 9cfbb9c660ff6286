// A level from its start to its end, as the board plays it.
#include "tests/board/BoardScene.h"

TEST(Board, FallsAndFillsUpAfterABlast) {
    BoardScene board(R"(
        goal cube red 9
        drop cube green 1
        board
        b y b
        r r y
        y b r)");
    board.Settle();
    EXPECT_EQ(board.Show(), "byb\nrry\nybr\n");
    board.Play(0, 1);
    EXPECT_EQ(board.Show(), "ggb\nbyy\nybr\n");
    EXPECT_EQ(board.game.mTargetList[0].mCount, 2);
    EXPECT_EQ(board.status.mMovesUsed, 1);
}

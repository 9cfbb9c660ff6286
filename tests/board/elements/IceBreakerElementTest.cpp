// An ice breaker gives its cells back one by one, and counts only when it has driven off.
#include "tests/board/BoardScene.h"

TEST(IceBreakerElement, FreesItsTrackAndLeaves) {
    BoardScene board(R"(
        goal ice_breaker_up 1
        drop cube green 1
        I = ice_breaker_left level 1
        board
        y I .
        r b o)");
    board.Settle();
    const auto isHeld = [&](int x) { return board.game.GetCell(x, 1)->mBlockCount > 0; };
    ASSERT_TRUE(isHeld(1) && isHeld(2));
    board.game.HitCell(1, 1);
    board.Tick(20);
    EXPECT_TRUE(isHeld(2));
    board.Tick(2);
    EXPECT_TRUE(isHeld(1) && !isHeld(2));
    EXPECT_EQ(board.game.mTargetList[0].mCount, 0);
    EXPECT_NE(board.status.mEndHoldCount, 0);
    board.Tick(31);
    EXPECT_FALSE(isHeld(1));
    EXPECT_EQ(board.game.mTargetList[0].mCount, 1);
    EXPECT_EQ(board.status.mEndHoldCount, 0);
}

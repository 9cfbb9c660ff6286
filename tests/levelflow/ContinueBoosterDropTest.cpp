// All boosters that come with more moves land on the board, however fast the player buys them.
#include "game/levelflow/end/ContinueBoosterDrop.h"

#include "tests/board/BoardScene.h"

// No group is left when the moves run out, so the board is shuffled behind the offer.
TEST(ContinueBoosterDrop, PlacesAllThatWasBought) {
    for (const int wait : {42, 65, 200}) {
        BoardScene board(R"(
            moves 1
            goal metalBox 5
            M = metalBox
            board
            M M M M M
            r r b y b
            y b y b y)");
        board.Settle();
        board.Tap(0, 1);
        while (!board.status.mResultShown) board.Tick();
        board.Tick(wait);
        board.status.mMoveLimit += 5;
        ContinueBoosterDrop::Drop(1, 1, 0);
        board.Tick(115);
        EXPECT_TRUE(board.status.mBoardLocked) << "until the last has landed";
        board.Tick(10);
        EXPECT_FALSE(board.status.mBoardLocked);
        EXPECT_EQ(board.game.CountElementsOfKind(EItemType::rocket, true), 1) << "bought after " << wait << " ticks";
        EXPECT_EQ(board.game.CountElementsOfKind(EItemType::bomb, true), 1);
    }
}

// A level from its start to its end, as the board plays it.
#include "tests/board/BoardScene.h"

#include "game/autoplay/AutoPlayer.h"
#include "game/board/play/overlays/BoardOverlay.h"
#include "tools/levels/RandomLevel.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstring>

// The tests draw a level as text, let BoardScene load it, and then tick, tap or hit cells and
// compare the drawn board, the goals and the status. A drawing lists its rows from the top, while
// cells count from the bottom. A drop table with a single colour keeps refills predictable. The
// status is static, so each case gets a new BoardScene, and a test settles the board before it
// acts on it. The last test leaves the scene aside and has an AutoPlayer play random levels twice.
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
    // The two reds of the middle row go, b and y above them sink by one, and two greens fill the
    // top. The goal counts both cubes, but the tap is one move.
    board.Play(0, 1);
    EXPECT_EQ(board.Show(), "ggb\nbyy\nybr\n");
    EXPECT_EQ(board.game.mTargetList[0].mCount, 2);
    EXPECT_EQ(board.status.mMovesUsed, 1);
}

// Nothing falls past chains, into a reserved cell, or out of a cage.
TEST(Board, WhatHoldsAPieceStopsTheColumn) {
    BoardScene board(R"(
        goal cube red 9
        drop cube green 1
        C = cube red chains
        K = cube red cage
        board
        y y y
        C K .
        . . .)");
    board.game.ReserveCells({{2, 1}});
    // A fixed wait, long enough for a piece to fall if anything let it. Capitals in the drawn
    // board are cubes under a cover.
    board.Tick(100);
    EXPECT_EQ(board.Show(), "yyy\nRR.\n...\n");
    // Once the cell is free, the y sinks two rows to the bottom and two greens follow it. The
    // cells below the chains and the cage stay empty.
    board.game.ReserveCells({{2, 1}}, true);
    board.Settle();
    EXPECT_EQ(board.Show(), "yyg\nRRg\n..y\n");
}

// A large piece enters over two columns, and waits until both have room.
TEST(Board, ALargePieceWaitsForAllOfItsCells) {
    BoardScene board(R"(
        goal bear 1
        drop cube green 1
        B = bear size 2
        above
        B
        board
        . r
        . b
        . y)");
    board.Settle();
    EXPECT_EQ(board.Show(), ".r\n.b\n.y\n");
    // The bear has column 0 free from the start, but it needs column 1 as well. Only when that is
    // cleared can it come down, and its leaving meets the goal of 1.
    for (const int y : {2, 1, 0}) board.game.RemoveElementAt(1, y);
    board.Tick(600);
    EXPECT_TRUE(board.status.mLevelWon); // and leaves at the end of its way
}

TEST(Board, ThePlayersToolsHelpADeadBoard) {
    BoardScene board(R"(
        goal cube red 9
        drop cube green 1
        C = cube red chains
        M = metalBox
        board
        C M y
        C M b)");
    board.Tick(300);
    EXPECT_EQ(board.status.mLastShuffleMove, 0); // no group to be had: two chained cubes are none
    board.status.mPropMode = PropMode::rocket_cross;
    // A tool costs no move, so the move number alone can't show that the board has changed. The
    // last shuffle therefore goes from move 0 back to -1, which is no move at all.
    board.Tap(1, 0);
    EXPECT_EQ(board.status.mLastShuffleMove, -1);
    EXPECT_EQ(board.status.mPropMode, PropMode::none);
    EXPECT_EQ(board.status.mMovesUsed, 0);
}

TEST(Board, ShufflesFreeCubesUntilThereIsAGroup) {
    BoardScene board(R"(
        goal cube red 9
        drop cube green 1
        K = cube red cage
        board
        r b r b
        b K b r
        r b r b)");
    board.Settle();
    board.Tick(120);
    EXPECT_TRUE(HasTapGroup(board.game));
    // A row takes five characters with its line break, so index 6 is the second row's second
    // column: the caged red, which must not have moved. Six blues before and after show that cubes
    // are only moved about, not recoloured.
    const std::string shown = board.Show();
    EXPECT_EQ(shown[6], 'R');
    EXPECT_EQ(std::ranges::count(shown, 'b'), 6);
}

TEST(Board, AShelfThatBeganUnderGrassGoesByItself) {
    BoardScene board("goal shelf 2\nG = shelf level 2 grass\nS = shelf level 2\nboard\nG S y\nb y b");
    // Both shelves have two levels and get two hits, but the grass on G takes a hit of its own. So
    // the last level of G must go without one, or only one shelf would count.
    for (int hit = 0; hit < 2; ++hit) {
        board.Tick(2);
        for (const int x : {0, 1}) board.game.HitCell(x, 1);
    }
    board.Tick();
    EXPECT_TRUE(board.game.AreAllTargetsMet());
}

TEST(Board, BringsTheNextPageWhenOneIsCleared) {
    BoardScene board(R"(
        at 0 20
        goal box 2
        drop cube green 1
        B = box
        board
        r b
        y p
        b r
        y B
        p y
        r r
        below
        y b
        b B
        p y
        b y)");
    EXPECT_TRUE(board.status.mBoardLocked); // until the first page has scrolled in
    board.game.PlayBoardEntry();
    board.Settle();
    // This is the only crate of the first page, as the rows lie at 20 to 25. The board then moves
    // down by the four rows below it, and the 4 x 2 pieces that drop out of sight at the top wait
    // as pending spawns.
    board.game.RemoveElementAt(1, 22);
    board.Settle();
    EXPECT_EQ(board.Show(), "py\nrr\nyb\nbP\npy\nby\n");
    EXPECT_EQ(board.status.mPendingSpawns.size(), 8u); // and come back before anything new
    EXPECT_TRUE(board.status.mOffBoardCells.empty());  // so what the goals still need may fall in
}

TEST(Board, ScrollsOnlyItsOwnLevelIn) {
    const char* const drawing = "at 0 20\ngoal box 2\ndrop cube green 1\nB = box\nboard\nr b\ny B\nbelow\ny b\nb B";
    BoardScene board(drawing);
    const float displaced = board.game.mContent->position.y;
    EXPECT_GT(displaced, 0);
    board.game.PlayBoardEntry();
    board.Tick(40);
    // The new level arrives while the scroll of the old one is still running. If that went on, it
    // would drag the new content along and unlock the board before its own entry has been played.
    board.game.LoadLevel(DrawLevel("moves 20\nscores 1 2 3\n" + std::string(drawing)));
    board.Tick(60);
    EXPECT_EQ(board.game.mContent->position.y, displaced); // its own scroll hasn't begun
    EXPECT_TRUE(board.status.mBoardLocked);
    board.game.ClearBoard();
    EXPECT_EQ(board.game.mContent->position.y, 0);
}

TEST(Board, EndsAsItShould) {
    // Running out of moves shows a result too, but sets neither flag, since the player may still
    // get more moves. The drawing comes after the scene's own settings, so its "moves 1" replaces
    // the 20.
    const struct {
        const char* drawing;
        bool isWon, isFailed;
    } cases[] = {
        {"goal cube red 2\nboard\nr r b\ny b y", true, false},
        {"moves 1\ngoal cementWall 3\nW = cementWall\nboard\nr r W\ny b W\nb y W", true, false}, // the wall falls later
        {"moves 1\ngoal shelf 2\ngoal bear 1\nS = shelf level 2\nP = rocketBox level 1\nB = bear\n"
         "board\nr r P y\nB b y b\nS S b y",
         true, false}, // and so does the shelf, and then the bear
        {"moves 1\ngoal cube red 9\nboard\nr r b\ny b y", false, false},
        {"goal cube red 2\nT = timeBomb timer 1\nboard\nr r b\ny b T", false, true}, // also when all is done
    };
    for (const auto& [drawing, isWon, isFailed] : cases) {
        BoardScene board("drop cube green 1\n" + std::string(drawing));
        board.Settle();
        EXPECT_FALSE(board.status.mResultShown);
        board.Tap(0, board.game.mBorder.mMaxY);
        board.status.mPropMode = PropMode::hammer; // taken in haste
        board.Tick(300);
        EXPECT_TRUE(board.status.mResultShown);
        EXPECT_EQ(board.status.mPropMode == PropMode::none, isWon || isFailed); // with more moves he may use it
        EXPECT_EQ(board.status.mLevelWon, isWon);
        EXPECT_EQ(board.status.mFailPending, isFailed);
        EXPECT_EQ(board.game.CanTap(), !isWon && !isFailed);
        // Giving up ends the level for good, so a tool that was kept for more moves is put away as
        // well.
        GamePlay::GiveUp();
        EXPECT_EQ(board.status.mPropMode, PropMode::none);
    }
}

// The last rockets may set free bubbles that a goal would ask for.
TEST(Board, AWonLevelStaysWon) {
    BoardScene board(R"(
        goal cube red 2
        goal bubble
        drop cube green 1
        T = bubbleBox_2_2 level 1
        board
        r r b y
        y b . .
        b y T .)");
    board.Settle();
    board.Tap(0, 2);
    board.Tick(300);
    EXPECT_TRUE(board.status.mLevelWon);
    // This opens the bubble box only after the win. The bubble goal has no number of its own, and
    // what is set free now must not make it unmet again.
    board.game.HitCell(2, 0);
    board.Tick(300);
    EXPECT_TRUE(board.game.AreAllTargetsMet());
}

// Bubbles change no result, so nobody waits for them.
TEST(Board, WaitsForRocketsInTheAir) {
    for (const auto& [piece, waits] : {std::pair("rocketBox", true), std::pair("bubbleContainer", false)}) {
        BoardScene board("goal cube red 2\ndrop cube green 1\ndrop cube blue 1\nP = " + std::string(piece) +
                         "\nboard\ny b y b\nr r P y\ny b y b");
        board.Settle();
        board.Tap(0, 1);
        // The loop stops at the very tick of the win, because what is in the air at that moment is
        // the point: no rocket any more, but still some bubbles.
        for (int ticks = 0; !board.status.mLevelWon && ticks < 600; ++ticks) board.Tick();
        EXPECT_TRUE(board.status.mLevelWon);
        int flying = 0;
        for (const BoardOverlay* const overlay : board.game.mOverlays->GetAll<BoardOverlay>())
            flying += overlay->GetFlyingCount();
        EXPECT_EQ(flying == 0, waits) << piece;
    }
}

// A new compass points where all others do.
TEST(Board, WhatALevelLeavesOpenIsDrawn) {
    BoardScene board(R"(
        goal cube red 90
        drop compass 1
        M = magicPotion autoMax
        C = compass
        N = penguin
        R = rocket
        board
        . . . .
        M C N R)");
    const auto at = [&](int x, int y) { return *board.game.GetItemAt(x, y); };
    // There are no cubes on the board or in the drop table to lend the potion a colour, and it
    // ends up green.
    EXPECT_EQ(at(0, 0).mColor, EColorType::green);
    EXPECT_NE(at(1, 0).mDir, EDir::none);
    EXPECT_NE(at(2, 0).mOpenStatus, EOpenStatus::none);
    EXPECT_NE(at(3, 0).mRocketType, ERocketType::randomDir);
    board.Settle();
    for (int x = 0; x < 4; ++x) EXPECT_EQ(at(x, 1).mDir, at(1, 0).mDir);
}

TEST(Board, PiecesChangeWithEveryMove) {
    BoardScene board(R"(
        goal cube red 90
        drop cube green 1
        C = compass left
        N = penguin open
        K = clock level 1
        H = helicopter
        B = bird level 1
        P = movingPig
        board
        r r b y b y
        y b y H B b
        C N K b y P)");
    board.Settle();
    // The tap is far from the pieces at the bottom, so their changes come from the move itself.
    // Helicopter and bird rise from row 1 to row 2, the compass turns from left to up, and the
    // clock goes from level 1 to 2.
    board.Play(0, 2);
    EXPECT_EQ(board.game.GetItemAt(3, 2)->mItemType, EItemType::helicopter);
    EXPECT_EQ(board.game.GetItemAt(4, 2)->mItemType, EItemType::bird);
    EXPECT_NE(board.game.GetItemAt(5, 0)->mItemType, EItemType::movingPig);
    EXPECT_EQ(board.game.GetItemAt(0, 0)->mDir, EDir::up);
    EXPECT_EQ(board.game.GetItemAt(1, 0)->mOpenStatus, EOpenStatus::close);
    EXPECT_EQ(board.game.GetItemAt(2, 0)->mLevel, 2);
}

TEST(Board, AVirusSpreadsUnlessItWasHit) {
    BoardScene board(R"(
        goal virus 1
        drop cube green 1
        V = virus
        M = metalBox
        board
        r r M V
        b b M y)");
    board.Settle();
    // The metal boxes keep this blast away from the virus, which therefore takes the one cube
    // beside it. The goal grows along with it, from 1 to 2.
    board.Play(0, 1);
    EXPECT_EQ(board.game.CountElementsOfKind(EItemType::virus, true), 2);
    EXPECT_EQ(board.game.mTargetList[0].mRequired, 2);
}

// A cover takes each hit before the piece below it, and like most pieces only one at a time.
TEST(Board, WhatIsWornDownCountsWhenItGoes) {
    // With two layers of grass the first hit counts nothing and the second counts the grass for
    // 50. The next two hit plain cubes, which are no goal here and bring 10 each.
    const struct {
        const char *goal, *piece, *counts; // and the score, after each of four hits
    } cases[] = {
        {"grass", "cube red grass 2", " 0/0 1/50 1/60 1/70"},
        {"chains", "cube red chains 2", " 0/0 1/50 1/60 1/70"},
        {"chainNet", "cube red net 2", " 0/0 1/50 1/60 1/70"},
        {"cage", "cube red cage 2", " 0/0 1/50 1/60 1/70"},
        {"bubble", "cube red bubble", " 1/30 1/40 1/50 1/60"},
        {"cementWall", "cementWall level 3", " 0/0 0/0 1/50 1/60"},
        {"metalBox", "metalBox level 3", " 1/50 1/60 1/70 1/80"}, // one hit is always enough
        {"windmill", "windmill level 4", " 0/0 0/0 0/0 1/50"},
        {"penguin", "penguin close", " 0/0 0/0 0/0 0/0"},
        // These count part by part.
        {"paint_box autoMax", "paint_box level 5", " 1/20 2/40 3/60 4/80"},
        {"dieHanTa autoMax", "dieHanTa level 4", " 1/20 2/40 3/60 4/80"},
        {"nuclear_device", "nuclear_device level 8", " 1/20 2/40 3/60 4/80"},
        {"can_group", "can_group level 6", " 2/40 3/60 4/80 5/100"},
        {"gold_box", "gold_box level 8", " 0/20 0/40 1/60 2/80"}, // below its lid
        {"pencil", "pencil_box", " 1/50 2/100 3/150 4/200"},
    };
    for (const auto& [goal, piece, counts] : cases) {
        BoardScene board(fmt::format("goal {} 9\ndrop cube green 1\nP = {}\nboard\n. . .\n. . .\nP . .", goal, piece));
        board.Settle();
        std::string shown;
        for (int hit = 0; hit < 4; ++hit) {
            board.game.HitCell(0, 0);
            // The first hit comes twice within one tick, and for most pieces the second is lost.
            // The can_group takes both, so it starts at 2/40 where the paint_box has 1/20.
            if (hit == 0) board.game.HitCell(0, 0);
            board.Tick(60);
            shown += fmt::format(" {}/{}", board.game.mTargetList[0].mCount, board.status.mScore);
        }
        EXPECT_EQ(shown, counts) << piece;
    }
}

TEST(Board, SomePiecesLeaveAtTheEndOfTheirPath) {
    const struct {
        const char* piece;
        int score;
    } cases[] = {{"bear", 20}, {"bear size 2", 100}, {"helicopter", 50}, {"bird level 1", 0}};
    for (const auto& [piece, score] : cases) {
        const std::string kind(piece, std::strcspn(piece, " "));
        BoardScene board(fmt::format("goal {} 9\ndrop cube green 1\nP = {}\nboard\n. .\nP .", kind, piece));
        board.Settle();
        EXPECT_EQ(std::pair(board.game.mTargetList[0].mCount, board.status.mScore), std::pair(1, score)) << piece;
    }
}

TEST(Board, ABlastHitsSomeOfWhatLiesBesideIt) {
    // The colour of a box must match the blast, and a compass must point at it. Covers differ by
    // what they lie on: chains over a virus count it at once, while chains over a cube hold, as do
    // a net or cage over a virus.
    const struct {
        const char *goal, *piece; // beside two red cubes
        int count;
    } cases[] = {
        {"box autoMax", "box red level 1", 1}, {"box autoMax", "box blue level 1", 0}, {"box", "box level 1", 1},
        {"grass", "cube blue grass 1", 1},     {"chains", "cube blue chains 1", 0},    {"virus", "virus chains 1", 1},
        {"virus", "virus net 1", 0},           {"virus", "virus cage 1", 0},           {"metalBox", "metalBox", 0},
        {"coconut", "coconut level 1", 0},     {"candy", "candy level 1", 1},          {"compass", "compass left", 1},
        {"compass", "compass up", 0},          {"windmill", "windmill level 1", 1},
    };
    for (const auto& [goal, piece, count] : cases) {
        BoardScene board(fmt::format("goal {} 9\ndrop cube green 1\nP = {}\nboard\nr r P", goal, piece));
        board.Settle();
        board.Play(0, 0);
        EXPECT_EQ(board.game.mTargetList[0].mCount, count) << piece;
    }
}

// Any level, whatever it holds, plays to an end with nothing left up, and each time to the same one.
TEST(Board, PlaysAnythingTheSameWayAgain) {
    AutoPlayer player;
    player.usesTools = true;
    for (std::uint64_t seed = 0; seed < 40; ++seed) {
        const LevelFile level = MakeRandomLevel(seed);
        const PlayedGame first = player.Play(level, seed);
        SCOPED_TRACE(fmt::format("level {} {}", seed, first.trouble));
        EXPECT_EQ(FindMixUp(player.GetBoard()), "");
        // Another level is played in between on the same player. Anything it leaves behind in the
        // board or the static status would make the second run differ from the first.
        player.Play(MakeRandomLevel(seed + 1000), 5);
        const PlayedGame again = player.Play(level, seed);
        EXPECT_EQ(std::tuple(first.outcome, first.ticks, first.hash),
                  std::tuple(again.outcome, again.ticks, again.hash));
        // Only a stuck game is looked at further: it must have come to rest, with no counter still
        // held by something that never finished.
        if (first.outcome != Outcome::stuck) continue;
        const GameStatus& status = GamePlay::mGameStatus;
        EXPECT_EQ(std::tuple(status.mBusyCount, status.mInputLockCount, status.mMovingCount, status.mEndHoldCount),
                  std::tuple(0, 0, 0, 0));
    }
}

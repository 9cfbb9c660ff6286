// Holds the state of the running level: its counters, gates, moves and score. There is one for the whole process,
// GameStatus::sCurrent, so that other screens can read and change it without a board.
#pragma once

#include "game/board/records/CellPos.h"
#include "game/board/records/ItemData.h"
#include "game/board/records/LevelFileCell.h"

#include <vector>

struct GameStatus {
    static GameStatus sCurrent;

    // What holds the board; README.md says who raises and who lowers each.
    BoardState mBoardState = BoardState::none;
    int mBusyCount = 0;      // effects at work: no falls, no end check; taps are free
    int mInputLockCount = 0; // effects during which no tap is taken
    bool mBoardLocked = false;
    int mMovingCount = 0;         // pieces that change places
    int mEndHoldCount = 0;        // something is under way that only the end check waits for
    int mColorBallComboCount = 0; // double colour balls at work: breads wait

    // Moves
    int mMovesUsed = 0, mMoveLimit = 0, mInitialMoveLimit = 0;
    int mMovesAtLastUpdate = 0; // the after-move updates have run for so many moves
    int mLastShuffleMove = -1;  // a shuffle didn't help here, so there is no other before the next move
    int mShuffleCount = 0;
    bool mVirusHitThisMove = false;
    PropMode mPropMode = PropMode::none; // the tool in the player's hand
    EDir mGravity = EDir::down;

    // Score
    int mScore = 0;
    int mStarScore1 = 0, mStarScore2 = 0, mFullStarScore = 1;

    // What falls in
    int mDropWeightTotal = 0, mCubeDropWeightTotal = 0;
    int mEarlyDropMoves = 0; // for so many moves, only the first three rows of the drop table
    std::vector<EColorType> mBalloonColors;
    int mBearCount = 0;
    bool mHasBalloonLauncher = false;
    std::vector<ItemData> mPendingSpawns; // waiting above the board, the highest first

    // Paths and pages
    std::vector<std::vector<CellPos>> mFallPaths; // each from its head to its end
    std::vector<LevelFileCell> mOffBoardCells;
    int mPageIndex = 0;

    // How it ends
    bool mResultShown = false; // a result is on the screen, and the end check rests
    bool mLevelWon = false;
    bool mFailPending = false;       // a time bomb went off
    bool mMovesOutOfferDone = false; // the player has declined it
    int mMovesOutOfferCount = 0;

    // Start and looks
    float mEntryTime = 0;  // seconds until the first page has scrolled in
    float mBoardScale = 1; // for looks: 1.125 while the camera is closer to a small board
    std::vector<CellPos> mGuideCells;
    int mGiftBoxThreshold = 0, mBoosterCreations = 0;
    bool mBoosterCreationAllowed = true;
    bool mIsDifficultyRevised = false; // an easier file of the level is played
};

inline GameStatus GameStatus::sCurrent;

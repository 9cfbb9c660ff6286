// Holds all of the edited level but its cells.
#pragma once

#include "game/board/records/BoardBorder.h"
#include "game/board/records/DropInfo.h"

#include <cstdint>
#include <string>
#include <vector>

struct EditorTargetInfo { // one of the places for a goal
    EItemType mItemType = EItemType::none;
    EColorType mColor = EColorType::none;
    int mCount = 0;
};

struct EditorLevelInfo {
    int mId = 1;
    std::vector<EditorTargetInfo> mTargets;
    int mTotalScore = 100;
    int mMoves = 10;
    std::vector<DropInfo> mDrops; // all that may fall in, most of it with weight 0
    int mEarlyDropMoves = 0;
    std::uint8_t mTimeBomb = 10; // where the next time bombs begin to count
    int mReserved = 3;

    int mDropGroups = 0;   // of nine rows each, waiting above the board
    int mScrollGroups = 0; // of four rows each: later pages, below it

    BoardBorder mBorder;                     // of the board's cells; without any its maxima are the lower
    int mContentMinY = 0, mContentMaxY = -1; // with all that waits
    bool mShowXY = false;
};

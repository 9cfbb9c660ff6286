// A level as its file keeps it. Reading refuses whatever could not be played, and says why.
#pragma once

#include "game/board/DropInfo.h"
#include "game/board/LevelFileCell.h"
#include "game/board/LevelTarget.h"

#include <optional>
#include <string>
#include <vector>

struct LevelFile {
    std::vector<LevelFileCell> mCells; // holes are missing
    std::vector<LevelTarget> mTargets;
    std::vector<DropInfo> mDrops; // with weights of their own, not sums
    int mMoveLimit = 0;
    int mStarScore1 = 0, mStarScore2 = 0, mStarScore3 = 0;
    int mEarlyDropMoves = 0;
    int mReserved = 3;
};

std::optional<LevelFile> ReadLevelFile(std::string bytes, std::string& fault);
std::string WriteLevelFile(const LevelFile& level); // empty when it is too large

// What makes a level unplayable, or an empty text.
std::string FindFault(const LevelFile& level);

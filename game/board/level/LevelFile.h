// Reads and writes level files. Reading refuses whatever could not be played, and says why.
#pragma once

#include "game/board/records/DropInfo.h"
#include "game/board/records/LevelFileCell.h"
#include "game/board/records/LevelTarget.h"

#include <optional>
#include <string>
#include <string_view>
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

enum class GoalLines { ThatCount, All }; // the level editor keeps empty ones, too

std::optional<LevelFile> ReadLevelFile(std::string bytes, std::string& fault, GoalLines lines = GoalLines::ThatCount);
std::string WriteLevelFile(const LevelFile& level); // empty when it is too large

// The two texts of the file, a line a goal and a line a drop.
std::string WriteGoalText(const std::vector<LevelTarget>& targets);
std::string WriteDropText(const std::vector<DropInfo>& drops);
bool ReadGoalText(std::string_view text, std::vector<LevelTarget>& targets, GoalLines lines); // false when it's damaged
bool ReadDropText(std::string_view text, std::vector<DropInfo>& drops);

// What makes a level unplayable, or an empty text.
std::string FindFault(const LevelFile& level);

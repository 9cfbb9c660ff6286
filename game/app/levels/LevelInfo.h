// What is known of a level before it is played: its files, its kind, and how the player has done so far.
#pragma once

#include <string>
#include <vector>

enum class LevelKind {
    normal,
    mother_day_level,
    father_day_level,
    summer_day_level,
    thief_copy,
    gold_level,
    time_limited_level
};
enum class LevelDifficulty { normal, hard, veryHard };

struct LevelInfo {
    int mIndex = 0; // the player sees this plus 1
    std::string mLevelText;
    int mStars = 0, mScore = 0;
    int mFailCount = 0;
    bool mUnlocked = false;
    std::string mFileName, mGuideFileName;
    std::vector<int> mVariantThresholds; // from so many fails on there may be an easier file, "…_3"
    bool mHasChest = false;
    LevelKind mKind = LevelKind::normal;
    std::string mSeries; // the event whose levels have numbers of their own, and count only there
    LevelDifficulty mDifficulty = LevelDifficulty::normal;
    int mTimeLimit = -1; // seconds

    std::string ChooseLevelFile() const; // the easiest file that the player's fails have earned
    bool HasRevisedVariant() const;
};

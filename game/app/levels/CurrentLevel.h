// Knows which level is played, or will be next, and what is carried over from one level to the next.
#pragma once

#include "game/app/Hook.h"
#include "game/app/levels/LevelInfo.h"
#include "game/app/levels/StartBoosterInfo.h"
#include "game/app/levels/StrategyId.h"

#include <vector>

inline Hook<void()> onLevelLost; // or left, which also ends a series of wins

struct CurrentLevel {
    static inline LevelInfo* mLevelInfo = nullptr;
    static bool IsLevelKind(LevelKind kind) { return mLevelInfo && mLevelInfo->mKind == kind; }

    // Chosen before the level starts, or kept after its end.
    static inline std::vector<StartBoosterInfo> mStartBoosters;
    static inline bool mAdStartBoosterPending = false; // three extra moves, for a video
    static inline int mFailStreak = 0;
    static inline int mNewStars = 0;
    static inline int mMapFromLevel = 0, mMapToLevel = -1;
    static void StandOnMap(int level) { mMapFromLevel = mMapToLevel = level; } // the map then shows no walk
    static inline bool mReturnFromWin = false;
    static inline bool mScreenshotRun = false;
    static inline StrategyId mDifficultyStrategy = StrategyId::none;
    static void Reset() { // for tests
        mLevelInfo = nullptr, mStartBoosters.clear(), mAdStartBoosterPending = false, mFailStreak = mNewStars = 0;
        mMapFromLevel = 0, mMapToLevel = -1, mReturnFromWin = mScreenshotRun = false;
        mDifficultyStrategy = StrategyId::none;
    }
};

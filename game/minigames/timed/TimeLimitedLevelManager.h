// Knows the two levels that are played against the clock.
#pragma once

#include "game/app/Stored.h"
#include "game/app/levels/LevelInfo.h"

#include <vector>

class TimeLimitedLevelManager {
public:
    static TimeLimitedLevelManager& GetInstance();

    void Init();
    std::vector<LevelInfo>& GetLevels() { return mLevels; }
    LevelInfo* GetLevel(int index);  // or none
    static bool HasFile(int number); // qv_level_21001
    int GetProgress() const { return mProgress; }
    void SetProgress(int progress) { mProgress = progress; }

private:
    std::vector<LevelInfo> mLevels;
    Stored<int> mProgress{"wnd_KeyProgress_TimeLimitedLevelManager"};
};

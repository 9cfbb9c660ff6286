// Whether the level display tells developers how far the running level is eased.
#pragma once

#include "game/app/Only.h"
#include "game/app/Stored.h"

class DifficultyAdjustmentManager {
public:
    static DifficultyAdjustmentManager& GetInstance() { return Only<DifficultyAdjustmentManager>(); }

    int GetShowDifficultyInfo() const { return mShowDifficultyInfo; }
    void SetShowDifficultyInfo(int show) { mShowDifficultyInfo = show; }

private:
    Stored<int> mShowDifficultyInfo{"KeyShowDifficultyInfo_DifficultyAdjustmentManager"};
};

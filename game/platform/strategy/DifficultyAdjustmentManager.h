// Whether the level display tells developers how far the running level is eased.
#pragma once

class DifficultyAdjustmentManager {
public:
    static DifficultyAdjustmentManager& GetInstance();

    void LoadShowDifficultyInfo();
    int GetShowDifficultyInfo() const { return mShowDifficultyInfo; }
    void SetShowDifficultyInfo(int show);

private:
    int mShowDifficultyInfo = 0;
};

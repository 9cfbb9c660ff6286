// How hard the colours of the running level are mixed: 1 as it was made, less is easier.
#pragma once

class DifficultyAdjustmentManager {
public:
    static DifficultyAdjustmentManager& GetInstance();

    float GetDifficultyFactor() const { return mDifficultyFactor; }
    void SetDifficultyFactor(float factor) { mDifficultyFactor = factor; }

    // Whether the level display tells developers about it.
    void LoadShowDifficultyInfo();
    int GetShowDifficultyInfo() const { return mShowDifficultyInfo; }
    void SetShowDifficultyInfo(int show);

private:
    float mDifficultyFactor = 1;
    int mShowDifficultyInfo = 0;
};

// Holds how often new cubes of the running level take a colour that lies beside them: 1 leaves the level as it was
// made, more makes it easier.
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

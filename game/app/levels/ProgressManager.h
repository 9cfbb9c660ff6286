// Keeps the player's way through the levels: his stars, scores and fails in each, and the first that he hasn't won yet.
#pragma once

#include "game/app/levels/LevelInfo.h"

#include <string>
#include <string_view>
#include <vector>

class ProgressManager {
public:
    static constexpr int LevelCount = 3550;

    static ProgressManager& GetInstance();

    void Load();
    void LoadDifficultyRevisions(); // which levels have easier files for those who fail

    int mCurrentLevel = -1; // an index; LevelCount when all are won
    bool IsCurrent(const LevelInfo& level) const { return level.mSeries.empty() && level.mIndex == mCurrentLevel; }

    std::vector<LevelInfo>& GetLevels() { return mLevels; }
    LevelInfo* GetLevel(int index); // or none
    int GetTotalStars() const;

    void SetStars(int index, int stars); // the best counts; this and the next one save
    void SetScore(int index, int score);
    void AddFailCount(int index);
    void SetFailCount(int index, int count);
    void MarkChestLevels(const std::vector<int>& indices);
    void Reach(int index); // as if all levels before it were won, and none after: for developers and tests
    void UnlockAllLevels() { Reach(LevelCount); }
    void CycleLevelHardness(int index); // for the level editor; when it can't be saved, nothing changes

    // The server's copy
    void UploadLevelResult(int index);
    std::string ExportCloudProgress() const;            // a JSON object with a member for each level that has stars
    void MergeCloudProgress(const std::string& levels); // "index,stars,score;index,…": the better of each wins

private:
    void ReadList(std::string_view key, int LevelInfo::*value);
    void SaveList(std::string_view key, int LevelInfo::*value) const;
    void UpdateCurrentLevel();
    void SendDayEvents() const;

    std::vector<LevelInfo> mLevels;
};

inline int GetReachedLevel() { return ProgressManager::GetInstance().mCurrentLevel; }

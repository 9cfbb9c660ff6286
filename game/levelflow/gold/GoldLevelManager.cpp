#include "game/levelflow/gold/GoldLevelManager.h"

#include "game/app/Only.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"

GoldLevelManager& GoldLevelManager::GetInstance() { return Only<GoldLevelManager>(); }

// The gold levels play one file after the other, and after the last one begin anew.
void GoldLevelManager::Init() {
    int next = 0;
    for (int index = 39; index < ProgressManager::LevelCount; index += 10) {
        if (!LevelFiles::Has(LevelFiles::GetLevelName(FirstFile + next))) next = 0;
        const int file = FirstFile + next++;
        LevelInfo& level = mLevels[index];
        level.mIndex = index;
        level.mLevelText = std::to_string(index + 1);
        level.mFileName = LevelFiles::GetLevelName(file);
        level.mGuideFileName = LevelFiles::GetGuideName(file);
        level.mKind = LevelKind::gold_level;
    }
}

LevelInfo* GoldLevelManager::GetGoldLevel(int levelIndex) {
    const auto found = mLevels.find(levelIndex);
    return found == mLevels.end() ? nullptr : &found->second;
}

LevelInfo* GoldLevelManager::FindByFile(const std::string& name) {
    Init(); // it may be a new one
    for (auto& [index, level] : mLevels)
        if (level.mFileName == name) return &level;
    return nullptr;
}

bool GoldLevelManager::IsPrizeOpen(int levelIndex) const {
    return PlayerDataManager::GetInstance().GetPlayerData().ProgressPrizeLevel < levelIndex;
}

#include "game/app/levels/TreasureChestManager.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"

#include <algorithm>

static constexpr int Count = 1000, Distance = 10;

TreasureChestManager& TreasureChestManager::GetInstance() { return Only<TreasureChestManager>(); }

void TreasureChestManager::Init() {
    mLevels.clear();
    const int first = GameConfigManager::GetInstance().GetUnlockLevels().TreasureChestLevel - 1;
    for (int i = 0; i < Count; ++i) mLevels.push_back(first + i * Distance);
    ProgressManager::GetInstance().MarkChestLevels(mLevels);
}

int TreasureChestManager::GetNextChestLevel() const {
    const auto next =
        std::ranges::upper_bound(mLevels, PlayerDataManager::GetInstance().GetPlayerData().ProgressPrizeLevel);
    return next == mLevels.end() ? 0 : *next;
}

#include "game/levelflow/start/PushLevelManager.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"

PushLevelManager& PushLevelManager::GetInstance() { return Only<PushLevelManager>(); }

void PushLevelManager::Init() {
    if (GetRemainingSeconds() <= 0) ResetWinCount();
}

int PushLevelManager::GetRemainingSeconds() const {
    const int unlockLevel = GameConfigManager::GetInstance().GetUnlockLevels().PushLvLevel;
    return GetReachedLevel() < unlockLevel ? -1 : 100;
}

void PushLevelManager::AddLevelWin() { mWinCount = GetRemainingSeconds() > 0 ? mWinCount + 1 : 0; }

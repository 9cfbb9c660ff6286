#include "game/levelflow/start/PushLevelManager.h"

#include "engine/device/Store.h"
#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"

static constexpr char winCountKey[] = "pimMap_KeyPushLv_WinCount";
static constexpr char tipKey[] = "pimMap_KeyPushLv_HasTip";
static constexpr char characterKey[] = "pimMap_KeyShowMossa_PushLevelManager";

PushLevelManager& PushLevelManager::GetInstance() { return Only<PushLevelManager>(); }

void PushLevelManager::Init() {
    mWinCount = Store::Get().GetInt(winCountKey);
    if (GetRemainingSeconds() <= 0) ResetWinCount();
}

int PushLevelManager::GetRemainingSeconds() const {
    const int unlockLevel = GameConfigManager::GetInstance().GetUnlockLevels().PushLvLevel;
    return GetReachedLevel() < unlockLevel ? -1 : 100;
}

void PushLevelManager::AddLevelWin() { SetWinCount(GetRemainingSeconds() > 0 ? mWinCount + 1 : 0); }

void PushLevelManager::SetWinCount(int count) { Store::Get().SetInt(winCountKey, mWinCount = count); }

bool PushLevelManager::HasTip() const { return Store::Get().GetInt(tipKey) != 0; }
void PushLevelManager::SetHasTip() { Store::Get().SetInt(tipKey, 1); }
bool PushLevelManager::CanShowCharacterTip() const { return Store::Get().GetInt(characterKey) == 0; }
void PushLevelManager::SetCharacterTipShown() { Store::Get().SetInt(characterKey, 1); }

// One number and one switch.
#include "game/platform/strategy/DifficultyAdjustmentManager.h"

#include "engine/Store.h"
#include "game/app/Named.h"
#include "game/app/Only.h"

static constexpr const char* key = "KeyShowDifficultyInfo_DifficultyAdjustmentManager";

ENTER(DifficultyAdjustmentManager, LoadShowDifficultyInfo);
ENTER(DifficultyAdjustmentManager, SetDifficultyFactor);

DifficultyAdjustmentManager& DifficultyAdjustmentManager::GetInstance() { return Only<DifficultyAdjustmentManager>(); }

void DifficultyAdjustmentManager::LoadShowDifficultyInfo() { mShowDifficultyInfo = Store::Get().GetInt(key); }

void DifficultyAdjustmentManager::SetShowDifficultyInfo(int show) {
    mShowDifficultyInfo = show;
    Store::Get().SetInt(key, show);
    Store::Get().Save();
}

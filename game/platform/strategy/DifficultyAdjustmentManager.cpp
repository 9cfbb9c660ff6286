#include "game/platform/strategy/DifficultyAdjustmentManager.h"

#include "engine/device/Store.h"
#include "game/app/Only.h"

static constexpr const char* infoKey = "KeyShowDifficultyInfo_DifficultyAdjustmentManager";

DifficultyAdjustmentManager& DifficultyAdjustmentManager::GetInstance() { return Only<DifficultyAdjustmentManager>(); }

void DifficultyAdjustmentManager::LoadShowDifficultyInfo() { mShowDifficultyInfo = Store::Get().GetInt(infoKey); }

void DifficultyAdjustmentManager::SetShowDifficultyInfo(int show) {
    mShowDifficultyInfo = show;
    Store::Get().SetInt(infoKey, show);
}

// Counts from the chest back.
#include "game/map/gold/ChestProgress.h"

#include "engine/Template.h"
#include "game/app/ProgressManager.h"
#include "game/map/chest/TreasureChestManager.h"

static const ComponentType<ChestProgress> type("ChestProgress");

int ChestProgress::GetLevelsLeft() {
    return TreasureChestManager::GetInstance().GetNextChestLevel() - ProgressManager::GetInstance().mCurrentLevel;
}

void ChestProgress::OnShown() {
    mImageProgress->fill = float(GetLevelsWon()) / 10;
    mTextProgressNum->text = std::to_string(GetLevelsWon()) + "/10";
}

#include "game/levelflow/gold/GoldProgress.h"

#include "engine/scene/Template.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/levels/TreasureChestManager.h"

#include <fmt/format.h>

COMPONENT(GoldProgress);
static constexpr int distance = 10;

int GoldProgress::GetLevelsLeft() {
    return TreasureChestManager::GetInstance().GetNextChestLevel() - GetReachedLevel();
}

void GoldProgress::OnShown() {
    const int won = distance - GetLevelsLeft();
    mImageProgress->fill = float(won) / distance;
    mTextProgressNum->text = fmt::format("{}/{}", won, distance);
}

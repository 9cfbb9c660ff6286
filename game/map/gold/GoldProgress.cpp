#include "game/map/gold/GoldProgress.h"

#include "engine/scene/Template.h"
#include "game/app/levels/ProgressManager.h"
#include "game/map/gold/GoldLevelManager.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(GoldProgress);
static constexpr int distance = 10;

int GoldProgress::GetLevelsLeft() {
    const int current = GetReachedLevel();
    return std::max(GoldLevelManager::GetInstance().GetNextLevel(current) - current, 0);
}

void GoldProgress::OnShown() {
    const int won = std::max(distance - GetLevelsLeft(), 0);
    mImageProgress->fill = float(won) / distance;
    mTextProgressNum->text = fmt::format("{}/{}", won, distance);
}

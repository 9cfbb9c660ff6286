// It pops in with each level.
#include "game/levelflow/LevelNumberLabel.h"

#include "engine/Tween.h"
#include "game/app/CurrentLevel.h"

COMPONENT(LevelNumberLabel);

void LevelNumberLabel::Refresh() {
    if (!CurrentLevel::mLevelInfo) return;
    mTextGuanKa->Show("{Level} " + CurrentLevel::mLevelInfo->mLevelText);
    GetObject().scale = {0.5f, 0.5f};
    ScaleTo(this, 1, 0.2f, Ease::OutBack);
}

#include "game/levelflow/play/LevelNumberLabel.h"

#include "engine/scene/Tween.h"
#include "game/app/levels/CurrentLevel.h"

COMPONENT(LevelNumberLabel);

void LevelNumberLabel::Refresh() {
    if (!CurrentLevel::mLevelInfo) return;
    mTextGuanKa->Show("{Level} " + CurrentLevel::mLevelInfo->mLevelText);
    GetObject().scale = {0.5f, 0.5f};
    ScaleTo(this, 1, 0.2f, Ease::OutBack);
}

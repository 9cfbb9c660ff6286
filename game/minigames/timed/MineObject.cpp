#include "game/minigames/timed/MineObject.h"

#include "engine/scene/Tween.h"
#include "game/app/levels/CurrentLevel.h"

COMPONENT(MineObject);

void MineObject::Setup() { mGroup->SetActive(CurrentLevel::IsLevelKind(LevelKind::time_limited_level)); }

void MineObject::SetDrillProgress(float part, float seconds) {
    if (!mGroup->IsActive()) return;
    KillTweens(&mDrill->GetObject());
    MoveTo(mDrill, {Lerp(mLeft->position.x, mRight->position.x, part), mLeft->position.y}, seconds, Ease::Linear);
}

void MineObject::StopDrill() {
    mDrill->Play("stand");
    for (Object* const effect : mEffectList) effect->SetActive(false);
}

void MineObject::PlayIdle() { mAnimation->Play("idle"); }

// <with:StickRoot/> beside the collider of a stick: tells the stick when it hits what blocks it.
#include "game/minigames/sticks/StickRoot.h"

#include "engine/scene/Template.h"
#include "game/minigames/sticks/StickBase.h"

COMPONENT(StickRoot);

void StickRoot::OnCreated() {
    if (StickBase* const stick = GetObject().GetAbove<StickBase>()) mRoot = &stick->GetObject();
}

void StickRoot::OnTouched(Collider& other, bool isTrigger) {
    StickBase* const stick = GetStick();
    if (isTrigger && stick && other.GetLayer() == PhysicsLayer::StickBlock) stick->mAc_ForceBack();
}

StickBase* StickRoot::GetStick() const { return mRoot ? mRoot->Get<StickBase>() : nullptr; }

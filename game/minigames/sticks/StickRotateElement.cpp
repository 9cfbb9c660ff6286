#include "game/minigames/sticks/StickRotateElement.h"

COMPONENT(StickRotateElement);

void StickRotateElement::OnCreated() {
    mAc_MouseUp = {this, &StickRotateElement::OnRelease};
    mJumpDir = GetDirection(GetObject().position, Lerp(mTargetPos_1, mTargetPos_2, 0.5f));
}

void StickRotateElement::OnRelease(Vec2 swipe, Vec2 pressPoint) {
    if (!BeginRelease()) return;
    const float toEnd = (PhysicsSpace::GetPosition(*mEnd) - pressPoint).Length(),
                toFoot = (PhysicsSpace::GetPosition(GetObject()) - pressPoint).Length();
    const bool isAtEnd = toEnd < toFoot;
    if (GetAngle(swipe, isAtEnd ? GetEndWay() : mJumpDir) >= DragAngleLimit) Shake();
    else if (isAtEnd) TurnToOther();
    else HandOver();
}

void StickRotateElement::HandOver() {
    StickRotateElement* const neighbour = IsAtTarget1() ? mStick_1 : mStick_2;
    if (!neighbour) return Shake();
    mGroup->SetActive(false);
    neighbour->TakeOver(*this);
}

void StickRotateElement::TakeOver(const StickRotateElement& handing) {
    mGroup->SetActive(true);
    PointAt(handing.GetObject().position);
    TurnToOther();
}

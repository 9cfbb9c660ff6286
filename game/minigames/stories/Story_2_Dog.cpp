#include "game/minigames/stories/Story_2_Dog.h"

#include "engine/picture/Camera.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

#include <algorithm>

COMPONENT(Story_2_Dog);

static constexpr std::size_t liftPoint = 8;
static constexpr float lowestView = -3, highestView = 10;

void Story_2_Dog::OnUpdate() {
    if (IsOnHisWay()) WalkStep();
    FollowCamera();
}

void Story_2_Dog::WalkStep() {
    if (mIsWalking) {
        if (StepTo(PhysicsSpace::GetPosition(*mRoadPoint[mRoadIndex]))) OnPointReached();
    } else if (CanWalkOn()) {
        mIsWalking = true;
        HoldWay(true);
        Play("walk");
    }
}

void Story_2_Dog::OnPointReached() {
    mIsWalking = false;
    HoldWay(false);
    if (mRoadIndex == liftPoint) GetObject().SetParent(*mRoadPoint[liftPoint]); // he rides with it
    mArrived = ++mRoadIndex == mRoadPoint.size();
    if (mArrived) return;
    const bool isToTheRight = PhysicsSpace::GetPosition(*mRoadPoint[mRoadIndex]).x > GetPlace().x;
    mGroup->scale = {isToTheRight ? 1.f : -1.f, 1};
    PlayNervous();
}

bool Story_2_Dog::CanWalkOn() {
    if (SmallGameRunningManager::IsBusy() > 0) return false;
    switch (mRoadIndex) {
        case 2: return IsBarBetween(0, 1);
        case 3: return IsBarBetween(0, 2);
        case 5:
            if (mFire && mFire->IsActive()) return false;
            if (mStick_0) mStick_0->SetMoving(true); // the barrel stays where it is, or he would meet it
            return true;
        case 8: return mStick_2->GetAtPoint() == StickPoint::srcPos;
        case 9:
            if (mStick_2->GetAtPoint() != StickPoint::destPos || mStick_4->GetAtPoint() != StickPoint::destPos)
                return false;
            GetObject().SetParent(PhysicsSpace::Above(GetObject()).GetObject());
            return true;
        default: return mRoadIndex <= 9;
    }
}

// Bar and lift stay where they are while he steps on them, or he would walk on through the air.
void Story_2_Dog::HoldWay(bool isHeld) {
    const bool isOnBar = mRoadIndex == 2 || mRoadIndex == 3;
    for (std::size_t i = 0; isOnBar && i < mStickGroup.size(); ++i) mStickGroup[i]->SetMoving(isHeld);
    if (mRoadIndex == liftPoint) mStick_2->SetMoving(isHeld);
}

// Whether the bar lies between these two pivots: one of them holds it, and it ends at the other.
bool Story_2_Dog::IsBarBetween(std::size_t one, std::size_t other) const {
    const std::size_t third = 3 - one - other;
    const auto reaches = [&](std::size_t from, std::size_t to) {
        const Vec2 end = PhysicsSpace::GetPosition(*mStickGroup[from]->GetEnd());
        const auto getDistance = [&](std::size_t element) {
            return (PhysicsSpace::GetPosition(mStickGroup[element]->GetObject()) - end).Length();
        };
        return mStickGroup[from]->IsBarHere() && getDistance(to) < getDistance(third);
    };
    return reaches(one, other) || reaches(other, one);
}

void Story_2_Dog::FollowCamera() const {
    Camera* const camera = GetObject().GetAbove<Camera>();
    if (!camera || !LeadsCamera()) return;
    const float height = PhysicsSpace::GetPosition(*mCameraPos).y;
    camera->LookAt({camera->GetPoint().x, std::clamp(height, lowestView, highestView)});
}

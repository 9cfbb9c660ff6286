#include "game/minigames/stories/Walker.h"

#include "game/minigames/scene/SmallGameRunningManager.h"

#include <algorithm>
#include <string_view>

static constexpr float stepLength = 3 / 60.f, closeEnough = 0.01f;

void Walker::Play(const char* clip) {
    mAnimationObj->speed = clip == std::string_view("walk") ? 2 : 1;
    mAnimationObj->Play(clip);
}

bool Walker::StepTo(Vec2 point) {
    const Vec2 here = GetPlace(), way = point - here;
    const float length = way.Length();
    const Vec2 there = length <= stepLength ? point : here + way * (stepLength / length);
    GetObject().position = PhysicsSpace::GetTransform(*GetObject().GetParent()).Inverse() * there;
    return (point - there).Length() < closeEnough;
}

bool Walker::IsPathClear(Vec2 to) const {
    if (SmallGameRunningManager::IsBusy() > 0) return false;
    return std::ranges::none_of(PhysicsSpace::Above(GetObject()).FindOnLine(GetPlace(), to),
                                [](const Collider* hit) { return hit->GetLayer() == PhysicsLayer::Stick; });
}

Vec2 RoadWalker::GetGoal() const {
    return PhysicsSpace::GetPosition(*mRoadPoint[std::min(mRoadIndex, mRoadPoint.size() - 1)]);
}

void RoadWalker::WalkOnRoad(const char* restClip) {
    if (!mIsWalking) {
        if (!IsPathClear(GetGoal())) return;
        mIsWalking = true;
        Play("walk");
    } else if (StepTo(mRoadIndex < mRoadPoint.size() ? GetGoal() : GetPlace())) {
        mIsWalking = false;
        if (++mRoadIndex > mRoadPoint.size()) OnRoadEnd();
        else Play(restClip);
    }
}

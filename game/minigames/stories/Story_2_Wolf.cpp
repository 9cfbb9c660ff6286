// The wolf on the tower: as soon as his door is open he paces up and down, and the dog had better not meet him.
#include "engine/base/Log.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/sticks/StickMove.h"
#include "game/minigames/stories/StoryBase.h"
#include "game/minigames/stories/Walker.h"

#include <algorithm>

class Story_2_Wolf : public Walker {
    PART(Object, mGroup); // mirrored to face the way
    LINK(Object, mLeft);
    LINK(Object, mRight);
    LINK(StickMove, mStick_5);

    void OnUpdate() override {
        if (mEnded) return;
        if (mIsWalking) WalkOn();
        else if (SmallGameRunningManager::IsBusy() <= 0 && IsStickOpen()) SetOff();
    }

    bool IsStickOpen() const {
        const Vec2 stick = mStick_5->GetObject().position;
        return (stick - mStick_5->GetDestPos()).Length() < (stick - mStick_5->GetSrcPos()).Length();
    }
    bool IsNearLeft() const {
        const auto getDistance = [&](const Object& end) {
            return (PhysicsSpace::GetPosition(end) - GetPlace()).Length();
        };
        return getDistance(*mLeft) < getDistance(*mRight);
    }

    void SetOff() {
        mWalkTarget = IsNearLeft() ? mRight.Get() : mLeft.Get();
        mIsWalking = true;
        Play("walk");
    }

    void WalkOn() {
        const Vec2 goal = PhysicsSpace::GetPosition(*mWalkTarget);
        const auto [from, to] = std::minmax({GetPlace().x, goal.x});
        const float stick = PhysicsSpace::GetPosition(mStick_5->GetObject()).x;
        const bool isBarred = !IsStickOpen() && stick >= from && stick <= to;
        if (!isBarred && !StepTo(goal)) return;
        mIsWalking = false;
        mGroup->scale.x = IsNearLeft() ? -1.f : 1.f; // the way that he goes next
        Play("idle");
    }

    void OnTouched(Collider& other, bool isTrigger) override {
        const bool isDog = other.GetLayer() == PhysicsLayer::SmallGameDog;
        if (!isDog && other.GetLayer() != PhysicsLayer::SmallGameFail) return;
        LogInfo("{}", isDog ? "狼，结束" : "狼，失败");
        if (isDog && isTrigger) GetObject().GetAbove<StoryBase>()->mIsFail = true;
        mEnded = true;
        Play("idle");
    }

    Ref<Object> mWalkTarget;
    bool mEnded = false;
};
COMPONENT(Story_2_Wolf);

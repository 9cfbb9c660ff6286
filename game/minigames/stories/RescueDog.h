// What all dogs who come to the rescue have in common, whichever way they walk. Failed and arrived are final.
#pragma once

#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/stories/Walker.h"

template <class WalkerKind>
class RescueDog : public WalkerKind {
public:
    void SetFail(bool isFail) {
        mFailed = isFail;
        if (isFail) SmallGameRunningManager::OpenResult("SmallGameFailWindow");
        PlayNervous();
    }
    bool IsArrived() const { return mArrived; }
    void PlayHappy() { this->Play("happy"); }
    void PlayNervous() { this->Play("nervous"); }

protected:
    bool IsOnHisWay() const { return !mFailed && !mArrived; }
    bool LeadsCamera() const { return IsOnHisWay() && !SmallGameRunningManager::IsCameraIntro(); }

    bool mArrived = false;

private:
    void OnTouched(Collider& other, bool) override {
        if (other.GetLayer() == PhysicsLayer::SmallGameFail) SetFail(true);
    }

    bool mFailed = false;
};

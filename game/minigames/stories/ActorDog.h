// The dog who comes to the rescue.
#pragma once

#include "game/minigames/stories/Walker.h"

class ActorDog : public RoadWalker {
public:
    bool IsFail() const { return mFailed; }
    void SetFail(bool isFail);
    bool IsArrived() const { return mArrived; }
    void PlayHappy() { Play("happy"); }
    void PlayNervous() { Play("nervous"); }

private:
    OPTIONAL_PART(Object, mCameraPos); // what the camera follows, if it does

    void OnUpdate() override;
    void OnTouched(Collider& other, bool isTrigger) override;
    void OnRoadEnd() override { mArrived = true; }
    void FollowCamera() const;

    bool mFailed = false, mArrived = false;
};

// He goes where nothing bars the way, and trusts that the player knows.
#include "game/minigames/stories/ActorDog.h"

#include "engine/Camera.h"
#include "game/minigames/scene/SmallGameRunningManager.h"

static const ComponentType<ActorDog> type("ActorDog");

void ActorDog::SetFail(bool isFail) {
    mFailed = isFail;
    if (isFail) SmallGameRunningManager::OpenResult("SmallGameFailWindow");
    PlayNervous();
}

void ActorDog::OnUpdate() {
    if (!mFailed && !mArrived) WalkOnRoad("nervous");
    FollowCamera();
}

void ActorDog::FollowCamera() const {
    Camera* const camera = GetObject().GetAbove<Camera>();
    if (!camera || !mCameraPos || SmallGameRunningManager::IsCameraIntro() || mFailed || mArrived) return;
    camera->LookAt(PhysicsSpace::GetPosition(*mCameraPos));
}

void ActorDog::OnTouched(Collider& other, bool) {
    if (other.GetLayer() == PhysicsLayer::SmallGameFail) SetFail(true);
}

#include "game/minigames/stories/ActorDog.h"

#include "engine/picture/Camera.h"

COMPONENT(ActorDog);

void ActorDog::OnUpdate() {
    if (IsOnHisWay()) WalkOnRoad("nervous");
    Camera* const camera = GetObject().GetAbove<Camera>();
    if (camera && mCameraPos && LeadsCamera()) camera->LookAt(PhysicsSpace::GetPosition(*mCameraPos));
}

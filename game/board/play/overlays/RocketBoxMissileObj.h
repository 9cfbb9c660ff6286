// One rocket of a rocket box: it climbs for a moment, and then turns towards its target.
#pragma once

#include "game/board/play/overlays/TargetPicker.h"

#include "engine/scene/Object.h"

#include <optional>

class RocketBoxMissileObj : public Component {
public:
    void Launch(Vec2 way);

private:
    void OnUpdate() override;
    void FindTarget();
    void SteerTo(Vec2 target);
    void Vanish();

    std::optional<PickedTarget> mTarget;
    float mAngle = 0; // of its way, in radians
    float mSpeed = 500;
    bool mHasHit = false;
    Ref<Object> mTrail;
};

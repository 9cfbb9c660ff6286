// The copy of a piece that sinks into a gate, while the piece itself comes out of the other one. It is only seen, and
// changes nothing.
#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

class WarpCopyEffect : public Component {
public:
    void Fall(float speed, Vec2 target) {
        mSpeed = speed;
        mTarget = target;
    }

private:
    void OnAnimate() override;

    float mSpeed = 0; // board units a second
    Vec2 mTarget;
};

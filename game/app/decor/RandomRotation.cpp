// <with:RandomRotation x="0" y="0" z="300"/> turns an object to and fro, about each axis that isn't 0. Several of them
// don't do so in step. A picture is flat: tilted, it is seen lower or narrower, and mirrored from behind.
#include "engine/base/Random.h"
#include "engine/scene/Part.h"
#include "engine/scene/World.h"

#include <cmath>
#include <numbers>

class RandomRotation : public Component {
    VALUE(float, x, 100); // degrees a second at the fastest
    VALUE(float, y, 200);
    VALUE(float, z, 300);

    void OnCreated() override {
        for (float& phase : mPhases) phase = float(LookRandom().Range(0, 10));
        mScale = GetObject().scale;
    }
    void OnUpdate() override {
        const auto getStep = [this](float phase, float fastest) {
            return std::sin(GetWorld().GetSeconds() + phase) * fastest / 60;
        };
        const auto getSeen = [](float tilt) { return std::cos(tilt * std::numbers::pi_v<float> / 180); };
        mTilt += {getStep(mPhases[0], x), getStep(mPhases[1], y)};
        GetObject().scale = mScale * Vec2{getSeen(mTilt.y), getSeen(mTilt.x)};
        GetObject().rotation += getStep(mPhases[2], z);
    }

    float mPhases[3] = {};
    Vec2 mScale, mTilt;
};
COMPONENT(RandomRotation);

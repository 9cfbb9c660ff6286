// <with:RandomRotation z="300"/> turns an object to and fro. Several of them don't do so in step.
#include "engine/base/Random.h"
#include "engine/scene/Part.h"
#include "engine/scene/World.h"

#include <cmath>

class RandomRotation : public Component {
    VALUE(float, z, 300); // degrees a second at the fastest

    void OnCreated() override { mPhase = float(LookRandom().Range(0, 10)); }
    void OnUpdate() override { GetObject().rotation += std::sin(GetWorld().GetSeconds() + mPhase) * z / 60; }

    float mPhase = 0;
};
COMPONENT(RandomRotation);

// Turns an object's top the way it moves. Only seen.
#pragma once

#include "engine/scene/Object.h"

class Heading : public Component {
private:
    void OnCreated() override { mLast = GetObject().position; }
    void OnAnimate() override;

    Vec2 mLast;
};

// Turns an object so that its top points the way it moves. It is only seen, and changes nothing.
#pragma once

#include "engine/scene/Object.h"

class Heading : public Component {
private:
    void OnCreated() override { mLast = GetObject().position; }
    void OnAnimate() override;

    Vec2 mLast;
};

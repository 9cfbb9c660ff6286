// A stick that is pulled away, or to and fro. What blocks it sends it back.
#pragma once

#include "game/minigames/sticks/SlidingStick.h"

class StickMove : public SlidingStick {
public:
    void OnForceBack();

private:
    VALUE(bool, mDestroyOnArrival, false);

    void OnCreated() override;
    void OnRelease(Vec2 swipe);
};

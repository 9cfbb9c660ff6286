// A lift. The player drags it up and down.
#pragma once

#include "game/minigames/sticks/SlidingStick.h"

class StickLifting : public SlidingStick {
public:
    void OnDrag(Vec2 way);

private:
    void OnCreated() override;
};

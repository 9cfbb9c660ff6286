// One of several pivots that share a bar. Pressed at its end, the bar turns; pressed at its foot, it changes to the
// pivot at its end and turns about that one.
#pragma once

#include "game/minigames/Link.h"
#include "game/minigames/sticks/TurningStick.h"

class StickRotateElement : public TurningStick {
public:
    void TakeOver(const StickRotateElement& handing);
    bool IsBarHere() const { return mGroup->IsActive(); }

private:
    OPTIONAL_LINK(StickRotateElement, mStick_1); // the neighbours, at its targets
    OPTIONAL_LINK(StickRotateElement, mStick_2);

    void OnCreated() override;
    void OnRelease(Vec2 swipe, Vec2 pressPoint);
    void HandOver();

    Vec2 mJumpDir; // the way that a swipe at its foot has to go
};

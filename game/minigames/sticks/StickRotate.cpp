// A stick that turns to and fro.
#include "game/minigames/sticks/TurningStick.h"

class StickRotate : public TurningStick {
    void OnCreated() override {
        mAc_MouseDown = {this, &StickRotate::Pulse};
        mAc_MouseUp = {this, [this](Vec2 swipe, Vec2) {
                           if (!BeginRelease()) return;
                           if (GetAngle(swipe, GetEndWay()) < DragAngleLimit) TurnToOther();
                           else Shake();
                       }};
    }
};
COMPONENT(StickRotate);

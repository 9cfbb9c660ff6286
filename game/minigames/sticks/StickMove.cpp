#include "game/minigames/sticks/StickMove.h"

COMPONENT(StickMove);

void StickMove::OnCreated() {
    SlidingStick::OnCreated();
    mAc_MouseDown = {this, &StickMove::Pulse};
    mAc_MouseUp = {this, [this](Vec2 swipe, Vec2) { OnRelease(swipe); }};
    mAc_ForceBack = {this, &StickMove::OnForceBack};
}

void StickMove::OnRelease(Vec2 swipe) {
    Release(swipe, DragAngleLimit, {this, [this] {
                                        if (mDestroyOnArrival) GetObject().Destroy();
                                    }});
}

// Sends the stick back. It was on its way to the point that it names, so it came from the other one.
void StickMove::OnForceBack() {
    if (std::exchange(mIsReturning, true)) return;
    KillTweens(&GetObject());
    EndMove();
    SlideToOther({this, [this] { mIsReturning = false; }});
}

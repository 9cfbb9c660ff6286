#include "game/minigames/sticks/StickLifting.h"

#include <algorithm>

COMPONENT(StickLifting);

void StickLifting::OnCreated() {
    SlidingStick::OnCreated();
    mAc_Drag = {this, &StickLifting::OnDrag};
    mAc_MouseUp = {this, [this](Vec2 swipe, Vec2) { Release(swipe, 90); }};
}

void StickLifting::OnDrag(Vec2 way) {
    const auto [lowest, highest] = std::minmax({mSrcPos->y, mDestPos->y});
    GetObject().position.y = std::clamp(GetObject().position.y + way.y, lowest, highest);
}

// A charge that flies to a big rocket: from where, to where, and when.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/ItemTypes.h"

struct RocketPowerCollectInfo {
    int mRocketIndex = -1;
    EColorType mColor = EColorType::none;
    Vec2 mStartWorld, mEndWorld;
    float mDelay = -1; // seconds; 0 or less is at once
};

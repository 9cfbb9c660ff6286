// One line of a popup that shows what the player got.
#pragma once

#include "engine/base/Geometry.h"
#include "game/app/player/PrizeType.h"

#include <string>

struct RewardItem {
    int Id = 0; // its place in the list that it belongs to, such as the day of a sign-in
    ::PrizeType PrizeType = ::PrizeType::none;
    int Count = 0;
    std::string IconName = {};
    std::string CountText = {};
    Vec2 IconSize{140, 140};
};

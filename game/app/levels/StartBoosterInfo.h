// A booster that is put on the board when a level starts.
#pragma once

#include "game/app/player/PrizeType.h"

struct StartBoosterInfo {
    ::PrizeType PrizeType = ::PrizeType::none;
    bool IsFree = false;        // from a video or an offer: not taken from the player's own
    bool IsStreakBonus = false; // the reward of a win streak
};

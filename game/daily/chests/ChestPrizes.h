// Draws what lies in chests and presents: two or three cards, each with one thing.
#pragma once

#include "game/app/player/Prize.h"

#include <vector>

using PrizeCards = std::vector<Prize>;

PrizeCards RollProgressPrize(); // of a chest on the map
PrizeCards RollStarPrize();     // for twenty stars
PrizeCards RollPresent(bool isFirst);

// The name of the thing, as a word for a Label.
std::string GetPrizeName(PrizeType type);

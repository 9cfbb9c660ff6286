// The random numbers for what can be won between the levels: slots of wheels, cards of chests, prizes of events. What
// can only be seen or heard draws from LookRandom(), so that a new sparkle doesn't change who wins what.
#pragma once

#include "engine/base/Random.h"
#include "game/app/player/Prize.h"

#include <span>

Random& GetLots();

// Draws one of these slots, by a number from 1 to `last`. Each gets the numbers above those of the slot before, up to
// its own: {10, 30, 100} are 10, 20 and 70 percent.
int DrawSlot(std::span<const int> slots, int last = 100);

// On one platform, lives that are given don't go beyond five.
LifeCap GetPlatformLifeCap();

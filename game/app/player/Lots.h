// What is left to chance between the levels: slots of wheels, cards of chests, prizes of events. What only looks or sounds
// draws from LookRandom(), so that a new sparkle doesn't change who wins what.
#pragma once

#include "engine/base/Random.h"
#include "game/app/player/Prize.h"

#include <span>

Random& GetLots();

// Each slot gets the numbers above those of the slot before, up to its own: {10, 30, 100} are 10, 20 and 70 percent.
// The number is drawn from 1 to `last`.
int DrawSlot(std::span<const int> slots, int last = 100);

// On one platform, lives that are given end at five.
LifeCap GetPlatformLifeCap();

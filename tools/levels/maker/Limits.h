// How many moves a level gives, what its stars cost, and what is easier for whoever has failed a few times.
#pragma once

#include "tools/levels/maker/Drawing.h"
#include "tools/levels/maker/Judge.h"
#include "tools/levels/maker/Plan.h"

constexpr int fewestMoves = 13, limitOfLimits = 99;
constexpr int lastForBeginners = 150; // until here a draft has to be one that random taps can win

// Gives what these games said.
Verdict SetLimits(Judge& judge, const LevelPlan& plan, int games, Drawing& drawing);

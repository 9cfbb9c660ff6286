// How many moves a level gives, what its stars cost, and what is easier for whoever has failed a few times.
#pragma once

#include "tools/levels/maker/Drawing.h"
#include "tools/levels/maker/Judge.h"
#include "tools/levels/maker/Plan.h"

// Gives the share of games that is won with them.
double SetLimits(Judge& judge, const LevelPlan& plan, int games, Drawing& drawing);

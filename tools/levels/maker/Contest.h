// Chooses the best of many drafts without playing all of them often.
#pragma once

#include "tools/levels/maker/Drafts.h"
#include "tools/levels/maker/Limits.h"

struct Winner {
    Drawing drawing;
    double wins = 0, flaws = 1000; // until there is one
};

Winner ChooseDraft(Judge& judge, const LevelPlan& plan, const std::vector<Draft>& drafts, int gamesForLimits);

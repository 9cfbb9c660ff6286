// Finds the goal that a piece counts for.
#pragma once

#include "game/board/records/LevelTarget.h"

#include <vector>

// The first goal that fits and whose counter isn't full yet, or -1. Icons on their way don't fill it, so a goal may be
// counted higher than it requires.
int FindTargetSlot(const std::vector<LevelTarget>& targets, EItemType kind, EColorType color);

// Called when a level is lost or left, which ends a series of wins.
#pragma once

#include "game/app/Hook.h"

inline Hook<void()> onLevelLost;

// The functions that are called when a level is lost or left, in this order. They end a series of wins.
#pragma once

#include <string_view>

inline constexpr std::string_view LevelLostListeners[] = {
    "PushLevelManager.ResetWinCount",
    "DatedEvents.OnLevelFailed",
};

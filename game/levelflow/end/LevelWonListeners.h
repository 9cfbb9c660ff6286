// The functions that are called when a level is won for the first time, in this order. All dated events are told as
// well.
#pragma once

#include <string_view>

inline constexpr std::string_view LevelWonListeners[] = {
    "WinPrize.AddWin",
    "EveryDayActivityManager.CommitLevelCount",
    "KeyActivityManager.AddLevelWin",
    "CatchThiefManager.AddLevelWin",
};

// Who hears of it when a level is won that was never won before, in this order. All dated events hear of it as well.
#pragma once

#include <string_view>

inline constexpr std::string_view LevelWonListeners[] = {
    "WinPrize.AddWin",
    "EveryDayActivityManager.CommitLevelCount",
    "KeyActivityManager.AddLevelWin",
    "CatchThiefManager.AddLevelWin",
};

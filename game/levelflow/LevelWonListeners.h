// Who hears of it when a level is won that was never won before, in this order. Those whose answer the victory window
// shows, such as LuckDrawManager.AddWin, are called by it.
#pragma once

#include <string_view>

inline constexpr std::string_view LevelWonListeners[] = {
    "WinPrize.AddWin",
    "HallowCollectManager.AddLevelWin",
    "EveryDayActivityManager.CommitLevelCount",
    "KeyActivityManager.AddLevelWin",
    "SnowmanManager.AddLevelWin",
    "SeriesPushLvManager.AddLevelWin",
    "ThanksgivingSeriesManager.AddLevelWin",
    "PlantTreeManager.AddLevelWin",
    "CollectActivityManager.SaveLevelProgress",
    "ThanksgivingCollectManager.SaveLevelProgress",
};

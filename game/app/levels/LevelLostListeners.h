// Who hears of it when a level is lost or left, in this order: what the player wins in a row begins anew.
#pragma once

#include <string_view>

inline constexpr std::string_view LevelLostListeners[] = {
    "PushLevelManager.ResetWinCount",
    "DatedEvents.OnLevelFailed",
};

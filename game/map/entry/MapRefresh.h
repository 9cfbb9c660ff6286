// The functions that are called whenever the player comes home, in this order. They close what has ended, and open what
// begins today.
#pragma once

#include <string_view>

inline constexpr std::string_view MapRefresh[] = {
    "DatedEvents.Refresh",
    "PiggyBankManager.CheckExpiry",
    "PiggyBankManager.TryOpen",
    "EveryDayActivityManager.CheckExpiry",
    "EveryDayActivityManager.TryStartToday",
    "KeyActivityManager.CheckExpiry",
    "KeyActivityManager.TryOpen",
    "WeekSignManager.CheckExpiry",
    "WeekSignManager.TryOpen",
    "WeekSignManager.SignToday",
    "CatchThiefManager.CheckExpiry",
};

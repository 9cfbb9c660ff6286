// Who is brought up to date whenever the player comes home, in this order: what has ended closes, what begins today
// opens.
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

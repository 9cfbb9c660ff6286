// The calendar of the tournament of stars: Monday and Tuesday belong together, Wednesday and Thursday, Friday to
// Sunday.
#pragma once

#include "engine/base/DateTime.h"

// The last day of the tournament that goes on or begins on this day.
inline DateTime GetLastTournamentDay(DateTime day) {
    static constexpr int daysLeft[7] = {0, 1, 0, 1, 0, 2, 1}; // from Sunday on
    const bool isShort = day.Date() == DateTime::From({2020, 9, 4});
    return day.Date().AddDays(isShort ? 0 : daysLeft[day.DayOfWeek()]);
}

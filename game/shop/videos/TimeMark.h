// Remembers when a popup last came by itself, so that the next one leaves the player some time.
#pragma once

#include "engine/base/DateTime.h"
#include "game/app/Only.h"

struct TimeMark {
    static void Mark() { Only<TimeMark>().mLast = DateTime::Now(); }
    static bool HasPassed30Seconds() { return DateTime::Now() - Only<TimeMark>().mLast > 30; }

private:
    DateTime mLast;
};

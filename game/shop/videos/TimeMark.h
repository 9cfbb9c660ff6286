// When a popup last came by itself, so that the next one leaves the player some time.
#pragma once

#include "engine/DateTime.h"

struct TimeMark {
    static void Mark() { sLast = DateTime::Now(); }
    static bool HasPassed30Seconds() { return DateTime::Now() - sLast > 30; }

private:
    static inline DateTime sLast;
};

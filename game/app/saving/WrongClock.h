// Corrects dates that were stored while the clock was wrong.
#pragma once

#include "engine/base/DateTime.h"

class WrongClock {
public:
    static void Correct();

    // An empty battery sets some phones back by years, until they hear the time. Then what is stored is right.
    static bool IsReset() { return DateTime::Now() < DateTime::From({2020}); }
};

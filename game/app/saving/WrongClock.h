// Corrects dates that were stored while the clock was wrong.
#pragma once

class WrongClock {
public:
    static void Correct();
};

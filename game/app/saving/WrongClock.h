// Sets right what was kept while the clock was wrong.
#pragma once

class WrongClock {
public:
    static void Correct();
};

// A bomb and a rocket that go off together. They hit three rows and three columns.
#pragma once

#include "game/board/play/effects/CrossFlights.h"

class RocketBombEffect : public CrossFlights {
public:
    void Play(int x, int y, float delay);

private:
    Routine Run(int x, int y, float delay);
};

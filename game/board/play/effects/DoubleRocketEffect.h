// Two or more rockets that go off together. They hit a row and a column.
#pragma once

#include "game/board/play/effects/CrossFlights.h"

class DoubleRocketEffect : public CrossFlights {
public:
    void Play(int x, int y, float delay);

private:
    Routine Run(CellPos from, float delay);
};

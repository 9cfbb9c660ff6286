// Two rockets or more: row and column at once.
#pragma once

#include "game/board/play/effects/CrossFlights.h"

class DoubleRocketEffect : public CrossFlights {
public:
    void Play(int x, int y, float delay);

private:
    Routine Run(CellPos from, float delay);
};

// The tool that sends rockets along the row and the column of a cell.
#pragma once

#include "game/board/play/effects/CrossFlights.h"

class CrossRocketEmitterEffect : public CrossFlights {
public:
    void Play(int x, int y);

private:
    Routine Run(CellPos from);
};

// A missile that flies up or right and spares the cell where it starts. So far nobody makes one; whoever does has to
// launch it.
#pragma once

#include "game/board/play/effects/LineFlight.h"

class LineMissileEffect : public LineFlight {
public:
    void Launch(int x, int y, EDir direction);

private:
    void OnCreated() override { ShowEffect("mEffect_trailing"); }
    void OnLeftBoard() override;
};

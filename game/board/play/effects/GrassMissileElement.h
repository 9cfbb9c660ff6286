// Grass that flies from a broken generator to a cell.
#pragma once

#include "game/board/play/EffectRunner.h"

class GrassMissileElement : public EffectRunner {
public:
    void FlyTo(int x, int y);
};

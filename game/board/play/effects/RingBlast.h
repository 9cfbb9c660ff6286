// Rings of hits run from one cell over the whole board.
#pragma once

#include "game/board/play/EffectRunner.h"

class RingBlast : public EffectRunner {
protected:
    Routine HitRings(int x, int y); // until it is stopped
    float GetRingSeconds() const;   // that it takes, by the size of the board
};

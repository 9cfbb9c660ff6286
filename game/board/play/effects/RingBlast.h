// An effect whose hits run in rings from one cell over the whole board.
#pragma once

#include "game/board/play/EffectRunner.h"

class RingBlast : public EffectRunner {
protected:
    Routine HitRings(int x, int y); // until it is stopped
    float GetRingSeconds() const;   // for which they run over a board of this size
};

// A nuclear device has gone off: rings of hits run over the whole board.
#pragma once

#include "game/board/play/EffectRunner.h"

class NuclearBlastEffect : public EffectRunner {
public:
    void Play(int x, int y); // the device's cell

private:
    Routine HitRings(int x, int y);
};

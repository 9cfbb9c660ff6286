// Breaks walls that hang together, one after the other, in rings from where it began.
#pragma once

#include "game/board/play/EffectRunner.h"

class ChainExplosionEffect : public EffectRunner {
public:
    void Play(const std::vector<CellPos>& cells, CellPos origin);

private:
    Routine Spread(CellPos origin);

    std::vector<CellPos> mMarked; // still to go
};

// A colour ball: all cubes of one colour, or boosters in their places when it met a rocket or a bomb.
#pragma once

#include "game/board/play/EffectRunner.h"

class ColorBallEffect : public EffectRunner {
public:
    void Play(EItemType partner, EColorType color, float delay, const std::vector<CellPos>& members);
};

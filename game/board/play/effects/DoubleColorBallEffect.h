// Two colour balls or more: the whole board.
#pragma once

#include "game/board/play/EffectRunner.h"

class DoubleColorBallEffect : public EffectRunner {
public:
    void Play(int x, int y, float delay);
};

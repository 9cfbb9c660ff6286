// Two rockets or more: row and column at once.
#pragma once

#include "game/board/play/EffectRunner.h"

class DoubleRocketEffect : public EffectRunner {
public:
    void Play(int x, int y, float delay);
};

// Two bombs or more: a blast that grows over the board.
#pragma once

#include "game/board/play/EffectRunner.h"

class BigBombEffect : public EffectRunner {
public:
    void Play(int x, int y, float delay);
};

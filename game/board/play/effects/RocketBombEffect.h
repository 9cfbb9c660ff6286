// A bomb with rockets: three rows and three columns.
#pragma once

#include "game/board/play/EffectRunner.h"

class RocketBombEffect : public EffectRunner {
public:
    void Play(int x, int y, float delay);
};

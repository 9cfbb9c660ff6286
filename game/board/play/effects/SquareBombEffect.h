// A bomb that trembles before it goes off. So far nobody makes one; whoever does has to start it.
#pragma once

#include "game/board/play/EffectRunner.h"

class SquareBombEffect : public EffectRunner {
public:
    void Play(int x, int y);

private:
    Routine Run(int x, int y);
};

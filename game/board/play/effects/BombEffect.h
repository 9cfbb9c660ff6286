// A bomb that goes off alone. It hits the three by three cells around it.
#pragma once

#include "game/board/play/EffectRunner.h"

class BombEffect : public EffectRunner {
public:
    void Play(int x, int y);

private:
    Routine Run(int x, int y);
};

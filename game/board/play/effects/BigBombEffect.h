// Two or more bombs that go off together. They hit seven by seven cells.
#pragma once

#include "game/board/play/EffectRunner.h"

class BigBombEffect : public EffectRunner {
public:
    void Play(int x, int y, float delay);

private:
    Routine Run(int x, int y, float delay);
};

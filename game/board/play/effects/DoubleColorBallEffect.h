// Two or more colour balls that go off together. They hit the whole board.
#pragma once

#include "game/board/play/effects/RingBlast.h"

class DoubleColorBallEffect : public RingBlast {
public:
    void Play(int x, int y, float delay);

private:
    Routine Run(int x, int y, float delay);
};

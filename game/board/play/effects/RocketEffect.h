// A rocket that goes off alone. It hits its row or its column.
#pragma once

#include "game/board/play/EffectRunner.h"

class RocketEffect : public EffectRunner {
public:
    void Play(int x, int y, ERocketType type);

private:
    void OnFlightEnded();

    int mEndedFlights = 0;
};

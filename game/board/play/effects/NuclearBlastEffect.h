// The blast of a nuclear device. It hits the whole board.
#pragma once

#include "game/board/play/effects/RingBlast.h"

class NuclearBlastEffect : public RingBlast {
public:
    void Play(int x, int y); // the device's cell
};

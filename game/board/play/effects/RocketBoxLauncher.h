// What a broken rocket box leaves: it fires three rockets that look for what the level still needs.
#pragma once

#include "game/board/play/EffectRunner.h"

class RocketBoxLauncher : public EffectRunner {
public:
    void Play(int x, int y); // the cell of the box

private:
    Routine Fire();
};

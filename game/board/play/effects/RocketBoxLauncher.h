// Fires three rockets where a rocket box was broken. They look for what the level still needs.
#pragma once

#include "game/board/play/EffectRunner.h"

class RocketBoxLauncher : public EffectRunner {
public:
    void Play(int x, int y); // the cell of the box

private:
    Routine Fire();
};

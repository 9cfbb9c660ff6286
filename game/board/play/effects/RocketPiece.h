// A rocket that gathers speed. Whoever makes one has to launch it.
#pragma once

#include "game/board/play/effects/LineFlight.h"

class RocketPiece : public LineFlight {
public:
    void Launch(EDir direction, Callback<> hasLeft);

private:
    Routine SpeedUp();
    void OnLeftBoard() override;

    Callback<> mHasLeftBoard;
};

// A rocket that gathers speed. So far nobody makes one; whoever does has to launch it.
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

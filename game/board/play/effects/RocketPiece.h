// A rocket that gathers speed. Whoever places one launches it.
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

// One rocket that flies over the board.
#pragma once

#include "game/board/play/effects/LineFlight.h"

class RocketFlight : public LineFlight {
public:
    // Makes one in the middle of a cell, and launches it.
    static void Start(CellPos from, EDir direction, Callback<> hasLeft, std::string_view look = "mProp_Rocket");

    void Launch(EDir direction, Callback<> hasLeft);

private:
    void OnLeftBoard() override;

    Callback<> mHasLeftBoard;
};

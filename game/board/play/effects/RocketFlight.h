// One rocket on its way over the board.
#pragma once

#include "game/board/play/effects/LineFlight.h"

class RocketFlight : public LineFlight {
public:
    // One of these from the middle of a cell.
    static void Start(CellPos from, EDir direction, Callback<> hasLeft, std::string_view look = "mProp_Rocket");

    void Launch(EDir direction, Callback<> hasLeft);

private:
    void OnLeftBoard() override;

    Callback<> mHasLeftBoard;
};

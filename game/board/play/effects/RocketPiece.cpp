#include "game/board/play/effects/RocketPiece.h"

#include <algorithm>

void RocketPiece::Launch(EDir direction, Callback<> hasLeft) {
    mHasLeftBoard = std::move(hasLeft);
    SetOut(direction, 0);
    SpeedUp();
}

Routine RocketPiece::SpeedUp() {
    co_await Seconds(0.25f);
    for (mSpeed = 5; mSpeed < 40; mSpeed = std::min(mSpeed + 100 / 60.f, 40.f)) co_await NextTick;
}

void RocketPiece::OnLeftBoard() {
    mHasLeftBoard();
    EndAfter(1);
}

#include "game/board/play/effects/RocketFlight.h"

#include "game/board/records/BoardSpace.h"

void RocketFlight::Start(CellPos from, EDir direction, Callback<> hasLeft, std::string_view look) {
    Game().AddEffect<RocketFlight>(look, GetCentre(from.mX, from.mY)).Launch(direction, std::move(hasLeft));
}

void RocketFlight::Launch(EDir direction, Callback<> hasLeft) {
    mHasLeftBoard = std::move(hasLeft);
    SetOut(direction, 16);
}

void RocketFlight::OnLeftBoard() {
    mHasLeftBoard();
    StopParticlesAfter(0.15f);
    EndAfter(1);
}

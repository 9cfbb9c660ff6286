#include "game/board/play/effects/RocketEffect.h"

#include "game/board/play/effects/RocketFlight.h"

void RocketEffect::Play(int x, int y, ERocketType type) {
    const bool isLevel = type == ERocketType::horizontal;
    for (const EDir dir : {isLevel ? EDir::left : EDir::up, isLevel ? EDir::right : EDir::down})
        RocketFlight::Start({x, y}, dir, {this, &RocketEffect::OnFlightEnded});
    PlaySound("qv_sound_Rocket");

    const BoardBorder& border = Game().mBorder;
    std::vector<CellPos> line;
    if (isLevel)
        for (int column = border.mMinX; column <= border.mMaxX; ++column) line.push_back({column, y});
    else
        for (int row = border.mMinY; row <= border.mMaxY; ++row) line.push_back({x, row});
    mHold.ReserveCells(std::move(line));
}

void RocketEffect::OnFlightEnded() {
    if (++mEndedFlights < 2) return;
    mHold.ReleaseCells();
    EndAfter(1);
}

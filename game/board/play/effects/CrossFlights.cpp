#include "game/board/play/effects/CrossFlights.h"

#include "game/board/play/effects/RocketFlight.h"

void CrossFlights::StartCross(CellPos from, std::string_view look) {
    for (const EDir dir : {EDir::left, EDir::right, EDir::up, EDir::down}) StartFlight(from, dir, look);
}

void CrossFlights::StartFlight(CellPos from, EDir direction, std::string_view look) {
    RocketFlight::Start(from, direction, {this, &CrossFlights::OnFlightEnded}, look);
}

void CrossFlights::OnFlightEnded() {
    if (--mFlightsToEnd > 0) return;
    mHold.EndEffect();
    EndAfter(mRestSeconds);
}

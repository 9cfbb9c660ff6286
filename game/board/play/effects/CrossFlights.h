// An effect that sends several rockets at once, and keeps the board busy until the last of them has left it.
#pragma once

#include "game/board/play/EffectRunner.h"

class CrossFlights : public EffectRunner {
protected:
    // Sends rockets left, right, up and down from one cell.
    void StartCross(CellPos from, std::string_view look);
    void StartFlight(CellPos from, EDir direction, std::string_view look = "mProp_Rocket");

    int mFlightsToEnd = 4;
    float mRestSeconds = 1; // for which its picture stays after the last flight

private:
    void OnFlightEnded();
};

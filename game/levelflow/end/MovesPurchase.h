// Shows how moves are bought: coins leave the purse, and the moves fly to their counter, which shows them when they
// arrive.
#pragma once

#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"

class MovesPurchase : public Component {
public:
    // Between points of the canvas, in less than a second.
    Routine Play(Vec2 purse, Vec2 offer, bool paysCoins);

private:
    PARTS(Object, mCoins);
    PART(Object, mMoves);

    void OnHidden() override;
    void FlyCoins(Vec2 purse, Vec2 offer);
};

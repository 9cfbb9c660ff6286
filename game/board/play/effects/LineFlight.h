// Flies in a straight line over the board and hits every cell that it enters, once, until it has left the board.
#pragma once

#include "game/board/play/EffectRunner.h"

class LineFlight : public EffectRunner {
protected:
    // Of the children "up", "right", "down" and "left" only the one for the direction is shown.
    void SetOut(EDir direction, float speed, int strength = 1);

    void OnUpdate() override;
    virtual void OnLeftBoard() = 0; // it flies on for a while, but hits nothing any more

    float mSpeed = 0; // board units a second
    EDir mDirection = EDir::left;
    CellPos mLastCell{-1, -1};

private:
    int mStrength = 1;
    bool mHasLeft = false;
};

// Chooses the next colour of potions, which changes with every move. They take only those that cubes on the board have.
#pragma once

#include "game/board/records/ItemTypes.h"

class ColorCycle {
public:
    void AddPresentColor(EColorType color) { mPresent |= 1u << int(color); }
    EColorType NextPresentColor(EColorType color) const; // the same when there are none

private:
    unsigned mPresent = 0; // a bit for each colour
};

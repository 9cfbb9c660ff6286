// Chooses cells to aim at, by what the pieces there count for.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/ItemTypes.h"

#include <vector>

struct PickedTarget {
    int mX = -1, mY = -1;
    Vec2 mPosition; // the point on the board
};

class TargetPicker {
public:
    // At most so many, none twice, in random order.
    static std::vector<PickedTarget> PickTargets(EItemType kind, EColorType color, int count);
};

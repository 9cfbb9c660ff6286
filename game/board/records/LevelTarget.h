// One goal of a level: clear or collect so many of a kind.
#pragma once

#include "game/board/records/ItemTypes.h"

struct LevelTarget {
    EItemType mItemType = EItemType::none;
    EColorType mColor = EColorType::none; // autoMax: any
    int mCount = 0;                       // counted by the rules
    int mArrived = 0;                     // shown to the player, once the icon has flown there
    int mRequired = 0;

    bool IsMet() const { return mCount >= mRequired; }
};

// One row of a level's drop table: what may fall in, and how often.
#pragma once

#include "game/board/records/ItemTypes.h"

struct DropInfo {
    EItemType mItemType = EItemType::none;
    EColorType mColor = EColorType::none;
    int mLevel = 0;
    int mWeight = 0; // once the table is loaded: the sum of all weights up to and with this row
};

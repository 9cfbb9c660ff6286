// One cell as a level file keeps it.
#pragma once

#include "game/board/records/CellPos.h"
#include "game/board/records/ItemTypes.h"

#include <cstdint>

struct LevelFileCell {
    int mX = 0, mY = 0;
    std::uint8_t mTeleportId = 0;
    std::uint8_t mOnBoard = 1; // otherwise it waits above the board, or belongs to a later page below it
    std::uint8_t mBubble = 0, mCage = 0;
    int mGrass = 0, mChainNet = 0;
    std::uint8_t mChains = 0;
    int mItemType = 0;
    std::uint8_t mColor = 0, mDir = 0, mRocketType = 0, mOpenStatus = 0;
    std::uint8_t mLevel = 1, mTimer = 0, mSize = 1;
    CellPos mEditorPos; // only the level editor uses it

    friend bool operator==(const LevelFileCell&, const LevelFileCell&) = default;

    EItemType GetItemType() const { return EItemType(mItemType); }
};

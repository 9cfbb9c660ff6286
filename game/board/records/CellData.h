// One cell of the board, with what covers it and what holds it up.
#pragma once

#include "game/board/records/CellPos.h"
#include "game/board/records/ItemTypes.h"

struct CellData {
    int mX = 0, mY = 0;

    // Covers. Beneath a cage, grass or chain net a piece joins no group; beneath a cage or chains it doesn't fall.
    int mBubble = 0; // 0 or 1
    int mCage = 0, mChains = 0, mGrass = 0, mChainNet = 0;
    int mLastHitFrame = 0; // a cover takes one hit a frame

    TeleportId mTeleportId = TeleportId::none;
    TeleportKind mTeleportKind = TeleportKind::none;
    CellPos mTeleportExit; // of an entry

    int mViewIndex = -1;
    int mItemIndex = -1;           // the piece that covers the cell, or -1
    int mReserveCount = 0;         // something flies here: the board is not idle, and nothing falls in
    int mBlockCount = 0;           // a machine works here: nothing falls in
    bool mClaimedThisMove = false; // a moving piece takes it in this after-move update

    // Left by a piece in the last fall pass; the cell's view answers with a wave.
    bool mGrassWave = false, mChainNetShake = false;

    bool IsCovered() const { return mCage > 0 || mGrass > 0 || mChainNet > 0; }
    bool HoldsPiece() const { return mCage > 0 || mChains > 0; }
};

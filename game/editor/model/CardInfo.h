// Something that the palette offers to place on a cell.
#pragma once

#include "game/board/records/LevelFileCell.h"
#include "game/editor/model/EditorLevelInfo.h"

#include <string>
#include <vector>

struct CardInfo {
    int mId = 0;              // its place in the palette
    bool mIsCellCard = false; // adds and takes away cells of the board
    bool mIsEditCard = false; // opens the settings of an ice breaker
    LevelFileCell mPiece;     // what it leaves on a cell; with neither a piece nor a gate it erases
    std::string mLabel;

    EItemType GetItemType() const { return mPiece.GetItemType(); }
    bool IsGate() const { return mPiece.mItemType == 0 && mPiece.mTeleportId != 0; }
};

const std::vector<CardInfo>& GetCards();
const std::vector<EditorTargetInfo>& GetTargetCatalogue(); // what a goal may be
std::vector<DropInfo> GetDefaultDrops();                   // what may fall in, with the weights of a new level

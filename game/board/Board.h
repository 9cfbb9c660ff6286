// Holds all records of the running board, and knows no scene. Rules that only think take this; GamePlay is one.
//
// Records live until the next level is loaded, so a pointer to one may be kept for the whole level. A removed piece
// leaves an empty entry in mItems, and its index is never used again.
#pragma once

#include "game/board/records/BoardBorder.h"
#include "game/board/records/CellData.h"
#include "game/board/records/DropInfo.h"
#include "game/board/records/Grid.h"
#include "game/board/records/ItemKinds.h"
#include "game/board/records/LevelTarget.h"

#include <cstdint>
#include <deque>
#include <vector>

struct Board {
    Grid<CellData*> mCellGrid;                      // no entry is a hole
    Grid<std::uint8_t> mShelfGrid, mCementWallGrid; // 1 where the level began with one
    BoardBorder mBorder;
    std::vector<ItemData*> mItems;
    std::vector<LevelTarget> mTargetList; // its order is that of the counters on the screen
    std::vector<DropInfo> mDropList;
    std::vector<std::vector<int>> mLinkedGroups, mCementWallGroups; // indices of shelf and wall parts that touch

    CellData* GetCell(int x, int y) const { return mCellGrid.Get(x, y); }
    CellData* GetCell(CellPos cell) const { return mCellGrid.Get(cell); }
    ItemData* GetItemData(int index) const {
        return unsigned(index) < mItems.size() ? mItems[unsigned(index)] : nullptr;
    }
    ItemData* GetItemAt(int x, int y) const { // also when the cell is only one of those that it covers
        const CellData* const cell = GetCell(x, y);
        return cell ? GetItemData(cell->mItemIndex) : nullptr;
    }

    // Visits all cells, column by column and from the bottom up. Where the order decides, it is this one.
    template <class Visit>
    void ForEachCell(const Visit& visit) const {
        for (int x = mBorder.mMinX; x <= mBorder.mMaxX; ++x)
            for (int y = mBorder.mMinY; y <= mBorder.mMaxY; ++y)
                if (CellData* const cell = GetCell(x, y)) visit(*cell);
    }
    // Visits all pieces in the order of their indices, also new ones that a visit makes.
    template <class Visit>
    void ForEachItem(const Visit& visit) const {
        for (std::size_t i = 0; i < mItems.size(); ++i)
            if (ItemData* const item = mItems[i]) visit(*item);
    }
    // Visits the cells that a piece covers, holes left out.
    template <class Visit>
    void ForEachCoveredCell(const ItemData& item, const Visit& visit) const {
        const BoardBorder place = GetFootprint(item);
        for (int x = place.mMinX; x <= place.mMaxX; ++x)
            for (int y = place.mMinY; y <= place.mMaxY; ++y)
                if (CellData* const cell = GetCell(x, y)) visit(*cell);
    }

    bool HasRoomFor(const ItemData& item) const { // no other piece lies there
        bool hasRoom = true;
        ForEachCoveredCell(item, [&](const CellData& cell) { hasRoom &= cell.mItemIndex < 0; });
        return hasRoom;
    }

    CellData& Keep(CellData cell) { return mCells.emplace_back(std::move(cell)); }
    ItemData& Keep(ItemData item) { return mKeptItems.emplace_back(std::move(item)); }
    void ClearRecords() { *this = Board(); }

private:
    std::deque<CellData> mCells;
    std::deque<ItemData> mKeptItems;
};

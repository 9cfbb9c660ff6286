#include "game/autoplay/BoardText.h"

#include <fmt/format.h>

#include <cctype>

static char GetSign(const Board& board, int x, int y) {
    const CellData* const cell = board.GetCell(x, y);
    if (!cell) return '-';
    const ItemData* const item = board.GetItemData(cell->mItemIndex);
    if (!item) return '.';
    if (item->mItemType != EItemType::cube) return 'P';
    const char sign = ".yrbgpo*"[int(item->mColor)];
    return cell->IsCovered() || cell->mChains > 0 ? char(std::toupper(sign)) : sign;
}

std::string DrawBoard(const Board& board) {
    std::string rows;
    for (int y = board.mBorder.mMaxY; y >= board.mBorder.mMinY; --y) {
        for (int x = board.mBorder.mMinX; x <= board.mBorder.mMaxX; ++x) rows += GetSign(board, x, y);
        rows += '\n';
    }
    return rows;
}

std::string ListPieces(const Board& board) {
    std::string lines;
    board.ForEachCell([&](const CellData& cell) {
        const ItemData* const item = board.GetItemData(cell.mItemIndex);
        std::string line;
        if (item && item->mItemType != EItemType::cube)
            line += fmt::format(" {} {} level {} size {}{}", GetName(item->mItemType), GetName(item->mColor),
                                item->mLevel, item->mSize, item->mIsMoving ? " moving" : "");
        for (const auto& [name, value] :
             {std::pair("cage", cell.mCage), std::pair("chains", cell.mChains), std::pair("grass", cell.mGrass),
              std::pair("net", cell.mChainNet), std::pair("bubble", cell.mBubble),
              std::pair("gate", int(cell.mTeleportId)), std::pair("reserved", cell.mReserveCount),
              std::pair("blocked", cell.mBlockCount)})
            if (value != 0) line += fmt::format(" {} {}", name, value);
        if (!line.empty())
            lines += fmt::format("{}, {}:{}\n", cell.mX - board.mBorder.mMinX, cell.mY - board.mBorder.mMinY, line);
    });
    return lines;
}

std::string FindMixUp(const Board& board) {
    std::string fault;
    board.ForEachItem([&](const ItemData& item) {
        const CellData* const cell = board.GetCell(item.mX, item.mY);
        if (!cell || cell->mItemIndex != item.mIndex)
            fault = fmt::format("{} {} doesn't hold its cell {}, {}", GetName(item.mItemType), item.mIndex, item.mX,
                                item.mY);
    });
    board.ForEachCell([&](const CellData& cell) {
        const ItemData* const item = board.GetItemData(cell.mItemIndex);
        if (cell.mItemIndex >= 0 && (!item || !GetFootprint(*item).Contains(cell.mX, cell.mY)))
            fault = fmt::format("cell {}, {} is held by {}, which isn't there", cell.mX, cell.mY, cell.mItemIndex);
    });
    return fault;
}

#include "game/board/Board.h"

void Board::ClearRecords() { *this = Board(); }

BoardExtents GetExtents(const Board& board) {
    BoardExtents extents;
    const BoardBorder& border = board.mBorder;
    for (int x = border.mMaxX; x >= border.mMinX; --x)
        for (int y = border.mMaxY; y >= border.mMinY; --y)
            if (board.GetCell(x, y)) extents.mColumnMinY[std::size_t(x)] = y, extents.mRowMinX[std::size_t(y)] = x;
    board.ForEachCell([&](const CellData& cell) {
        extents.mColumnMaxY[std::size_t(cell.mX)] = cell.mY;
        extents.mRowMaxX[std::size_t(cell.mY)] = cell.mX;
    });
    return extents;
}

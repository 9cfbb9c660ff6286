// Says where the board's cells lie.
#pragma once

#include <array>

// The smallest box around all cells; both ends belong to it.
struct BoardBorder {
    int mMinX = 0, mMaxX = 0, mMinY = 0, mMaxY = 0;

    bool Contains(int x, int y) const { return x >= mMinX && x <= mMaxX && y >= mMinY && y <= mMaxY; }
};

// The first and last cell of every row and column; 0 where there is none.
struct BoardExtents {
    std::array<int, 100> mRowMinX{}, mRowMaxX{}, mColumnMaxY{}, mColumnMinY{};
};

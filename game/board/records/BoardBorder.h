// Says where the board's cells lie.
#pragma once

// The smallest box around all cells; both ends belong to it.
struct BoardBorder {
    int mMinX = 0, mMaxX = 0, mMinY = 0, mMaxY = 0;

    bool Contains(int x, int y) const { return x >= mMinX && x <= mMaxX && y >= mMinY && y <= mMaxY; }
};

// A place on the grid: columns from left to right, rows from bottom to top.
#pragma once

struct CellPos {
    int mX = 0, mY = 0;

    friend bool operator==(CellPos, CellPos) = default;
    friend CellPos operator+(CellPos a, CellPos b) { return {a.mX + b.mX, a.mY + b.mY}; }
};

inline constexpr CellPos FourSides[] = {{-1, 0}, {1, 0}, {0, -1}, {0, 1}};

// One value for every cell of the largest possible board. Outside it there is nothing: reading gives an empty value.
#pragma once

#include "game/board/records/CellPos.h"

#include <vector>

template <class T>
class Grid {
public:
    static constexpr int size = 100;

    static bool Contains(int x, int y) { return unsigned(x) < unsigned(size) && unsigned(y) < unsigned(size); }

    T Get(int x, int y) const { return Contains(x, y) ? mValues[x * size + y] : T(); }
    T Get(CellPos cell) const { return Get(cell.mX, cell.mY); }
    void Set(int x, int y, T value) {
        if (Contains(x, y)) mValues[x * size + y] = value;
    }
    void Clear() { mValues.assign(mValues.size(), T()); }

private:
    std::vector<T> mValues = std::vector<T>(size * size);
};

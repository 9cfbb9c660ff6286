// Leads from cells to points of the board and back. A cell is 0.76 units wide; cell (0, 0) begins at (0, 0).
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/BoardBorder.h"
#include "game/board/records/CellPos.h"
#include "game/board/records/ItemTypes.h"

inline constexpr float cellSize = 0.76f;

inline Vec2 GetCorner(int x, int y) { return {float(x) * cellSize, float(y) * cellSize}; }
inline Vec2 GetCentre(int x, int y, int size = 1) {
    return {float(x) * cellSize + float(size) * cellSize / 2, float(y) * cellSize + float(size) * cellSize / 2};
}

inline Vec2 GetMiddle(const BoardBorder& cells) {
    return (GetCorner(cells.mMinX, cells.mMinY) + GetCorner(cells.mMaxX + 1, cells.mMaxY + 1)) * 0.5f;
}

// Points just left of or below the board still count as its first column and row.
inline CellPos GetCellAt(Vec2 point) { return {int(point.x / cellSize), int(point.y / cellSize)}; }

inline Vec2 GetVector(EDir dir) {
    switch (dir) {
        case EDir::up: return {0, 1};
        case EDir::right: return {1, 0};
        case EDir::down: return {0, -1};
        case EDir::left: return {-1, 0};
        default: return {};
    }
}

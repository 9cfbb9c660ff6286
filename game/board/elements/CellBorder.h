// Gives the pictures that frame a board around one of its cells. Boards have any shape, with bays and holes.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/CellPos.h"

#include <functional>
#include <vector>

struct BorderPiece {
    const char* picture;
    Vec2 position; // from the cell's middle
    Vec2 scale{1, 1};
};

std::vector<BorderPiece> GetBorder(const std::function<bool(CellPos)>& hasCell, CellPos cell);

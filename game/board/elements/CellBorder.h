// The frame of a board, as the pictures around one of its cells. Boards have any shape, with bays and holes.
#pragma once

#include "game/board/Board.h"

#include <vector>

struct BorderPiece {
    const char* picture;
    Vec2 position; // from the cell's middle
    Vec2 scale{1, 1};
};

std::vector<BorderPiece> GetBorder(const Board& board, CellPos cell);

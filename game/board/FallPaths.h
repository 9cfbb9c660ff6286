// Finds the ways that pieces fall: each path leads from the cell where they enter to the one where they rest. A path
// may go on through a warp gate; a cell lies on one path at most.
#pragma once

#include "game/board/Board.h"

#include <vector>

using FallPath = std::vector<CellPos>;

std::vector<FallPath> BuildFallPaths(const Board& board, EDir gravity);

struct PathPosition {
    int mPath = -1, mStep = 0; // path -1: on none
};
PathPosition FindPathPosition(const std::vector<FallPath>& paths, CellPos cell);
PathPosition FindColumnPath(const std::vector<FallPath>& paths, CellPos cell); // for a cell above a path's head

bool IsFree(const CellData* cell); // something may fall into it

// Lets everything fall as far as it can, at once. Gives the pieces that moved, and marks the grass and chain nets that
// they left.
std::vector<ItemData*> SettleBoard(Board& board, const std::vector<FallPath>& paths);

// Writes the board as text, for tests and for whoever wonders what went wrong.
#pragma once

#include "game/board/Board.h"

#include <string>

// A row a line, the top one first: y r b g p o are cubes, P is another piece, . is an empty cell, - a hole. A cube that
// is covered or held has a capital letter.
std::string DrawBoard(const Board& board);

// All that the drawing doesn't say, a line a cell. They count from the lower left one.
std::string ListPieces(const Board& board);

// Checks that every piece on the board holds its cells, and that every cell knows its piece. Says what is wrong, or
// nothing.
std::string FindMixUp(const Board& board);

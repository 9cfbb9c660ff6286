// Beginning afresh.
#include "game/board/Board.h"

void Board::ClearRecords() { *this = Board(); }

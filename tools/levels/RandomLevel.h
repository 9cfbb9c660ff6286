// A level with anything in it: each kind of piece alone or all of them mixed, covers, holes, gates, large pieces, rows
// that wait above, and later pages. It need not be fun, only playable: it finds what freezes or breaks the board.
#pragma once

#include "game/board/level/LevelFile.h"

#include <cstdint>

LevelFile MakeRandomLevel(std::uint64_t seed);

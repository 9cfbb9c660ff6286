// Touching pieces that go together: cubes of one colour, boosters of any kind, the parts of a shelf or wall.
#pragma once

#include "game/board/Board.h"

#include <functional>

// Cubes have the numbers of their colours.
enum class GroupKind {
    none,
    cube_yellow,
    cube_red,
    cube_blue,
    cube_green,
    cube_purple,
    cube_orange,
    prop,
    shelf,
    others
};

struct ElementGroup {
    std::vector<int> mItemIndices;
};

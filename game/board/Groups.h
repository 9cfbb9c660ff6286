// Finds touching pieces that go together: cubes of one colour, boosters of any kind, the parts of a shelf or wall.
#pragma once

#include "game/board/Board.h"

#include <vector>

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
    others,
};

struct GroupNode {
    int mItemIndex = 0;
    CellPos mCell;
    GroupKind mKind = GroupKind::none;
};

struct ElementGroup {
    std::vector<int> mItemIndices;
};

// Puts nodes of one kind that touch side by side into one group, in their order. The lists that `groups` holds already
// are used again; those that are left over become empty.
void FindGroups(const std::vector<GroupNode>& nodes, const BoardBorder& border, std::vector<ElementGroup>& groups);

// The pieces that can be in a group for taps, falling ones included or not. Chains don't keep a piece out, other covers
// do.
std::vector<GroupNode> GetTapNodes(const Board& board, bool includeFalling);

// Whether a player finds a group to tap: two cubes of a colour, at least one of them without chains.
bool HasTapGroup(const Board& board);

// The parts of one kind that stand side by side, by their indices. A part that begins under a cover stands alone.
std::vector<std::vector<int>> FindPartGroups(const Board& board, EItemType kind);

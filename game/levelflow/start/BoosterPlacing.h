// Puts boosters on cubes of the running board, in place of a tap: those chosen before the level, what is bought with
// more moves, and what flies there from a window.
#pragma once

#include "engine/base/Geometry.h"
#include "game/board/records/CellPos.h"
#include "game/board/records/ItemTypes.h"

#include <vector>

// Chooses cells of free cubes, not beside each other or one that is used already, as far as luck allows. They are fewer
// when the board has fewer, and count as used from now on.
std::vector<CellPos> ChooseBoosterCells(int count, std::vector<CellPos>& used);

Vec2 GetCanvasPoint(CellPos cell); // its middle

// The cube counts for no goal, and the booster can be tapped at once.
void PlaceBooster(CellPos cell, EItemType booster);

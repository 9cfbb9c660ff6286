// Tells whether a level that can be played is also a good one: for the level editor, the tools that make levels, and
// tests.
#pragma once

#include "game/board/level/LevelFile.h"
#include "game/board/records/BoardBorder.h"

#include <string>
#include <vector>

namespace LevelCheck {

constexpr int mostGoals = 3, mostMoves = 99, fewestCubes = 7;
constexpr int mostSteps = 8; // from the first column or row to the last one

// How much of a goal lies in these cells, later pages and what waits above included. Painted pieces count together,
// whatever their colour, and apart from plain ones. A piece of several parts counts for each.
int CountOffered(const std::vector<LevelFileCell>& cells, EItemType goal, EColorType color);
bool Holds(const std::vector<LevelFileCell>& cells, std::initializer_list<EItemType> anyOfThese);

// The amount that a goal should ask for. What is made during the game, such as pencils, may be any number.
int GetAmount(const std::vector<LevelFileCell>& cells, const LevelTarget& goal);

bool IsForbidden(EItemType kind);                                // it has no place in this game's levels
bool MustBeAnyColor(EItemType goal);                             // a goal whose colour has to be autoMax
BoardBorder FindBorder(const std::vector<LevelFileCell>& cells); // of the board; without one its maxima are the lower
int CountCubes(const std::vector<LevelFileCell>& cells);         // on the board
bool HasGates(const std::vector<LevelFileCell>& cells);
bool HasLaterPages(const std::vector<LevelFileCell>& cells);

std::vector<std::string> FindFlaws(const LevelFile& level); // a sentence for each

constexpr const char* noMoves = "it has no moves"; // nobody can play it, but every new level begins so

} // namespace LevelCheck

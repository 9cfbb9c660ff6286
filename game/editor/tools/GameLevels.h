// Brings the editor's folder in line with the game's own levels: it begins as a copy of them, and after an update of
// the game goes on with the new ones. What a designer has saved stays as he left it; a level that he deletes comes
// back.
#pragma once

#include <set>

namespace GameLevels {

void Follow();
std::set<int> FindWaiting(); // levels of which something is saved in the folder and not in the game

bool Needs(int id);          // the map, an event or a race plays it; there may be any number of gold levels
std::set<int> FindMissing(); // levels that the game needs, and that have no file

} // namespace GameLevels

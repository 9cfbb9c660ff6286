// Brings the editor's folder in line with the game's own levels: it begins as a copy of them, and after an update of
// the game goes on with the new ones. What a designer has saved stays as he left it; a level that he deletes comes
// back.
#pragma once

#include <set>

namespace GameLevels {

bool Follow();               // false when the disk refuses something
std::set<int> FindMissing(); // levels of the map, of events and of races that have no file

} // namespace GameLevels

// Brings the editor's folder in line with the game's own levels: it begins as a copy of them, and after an update of the
// game goes on with the new ones. What a designer has saved stays as he left it; a level that he deletes comes back.
#pragma once

#include <set>

namespace GameLevels {

void Follow();
std::set<int> FindWaiting(); // levels of which something is saved in the folder and not in the game

} // namespace GameLevels

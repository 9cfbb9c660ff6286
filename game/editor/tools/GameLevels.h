// Brings the editor's folder in line with the game's own levels: it begins as a copy of them, and after an update of the
// game goes on with the new ones. What a designer has saved stays as he left it; a level that he deletes comes back.
#pragma once

namespace GameLevels {

void Follow();

} // namespace GameLevels

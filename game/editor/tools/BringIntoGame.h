// Brings a designer's level into the game: what he has saved becomes drawings and a guide in assets/levels, from which
// the next build makes the game's files.
#pragma once

#include "game/board/level/LevelFile.h"

#include <filesystem>
#include <string>

// Takes the level, its easier files and its guide. A drawing that says the same already stays as it was written. Gives
// what is in the way, and then nothing has changed.
std::string BringIntoGame(int id, const std::filesystem::path& levels);

// Makes any level comparable with a saved one: the editor saves the cells in its own order, and one score for all
// three.
void MakeLikeSaved(LevelFile& level);

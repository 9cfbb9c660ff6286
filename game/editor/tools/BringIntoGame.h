// The way of a designer's level into the game: what he has saved becomes drawings and a guide in assets/levels, of which
// the next build makes the game's files.
#pragma once

#include "game/board/level/LevelFile.h"

#include <filesystem>
#include <string>

// The level, its easier files and its guide. What is like before stays as it was written. Gives what is in the way, and
// then nothing has changed.
std::string BringIntoGame(int id, const std::filesystem::path& levels);

// The editor saves the cells in its own order, and one score for all three. This makes any level comparable.
void MakeLikeSaved(LevelFile& level);

// The level alone, with the moves of its easier files.
std::string DrawSavedLevel(int id, const std::filesystem::path& file);

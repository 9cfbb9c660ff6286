// The drawings in assets/levels, and the mark that tells which of them nobody has changed.
#pragma once

#include "game/board/level/LevelText.h"

#include <filesystem>

struct Drawing {
    std::string about; // a line
    LevelFile level;
    LevelNotes notes;
    bool isByHand = false;
};

std::optional<Drawing> ReadDrawing(const std::filesystem::path& path);
void SaveDrawing(const std::filesystem::path& path, const Drawing& drawing); // marked as made

// Pictures as files: screenshots, and what the game keeps for the player.
#pragma once

#include "engine/Renderer.h"

#include <filesystem>

// False, with a line in the log, when it can't be written.
bool SavePng(const std::filesystem::path& file, const Pixels& pixels);

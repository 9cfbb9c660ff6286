// Writes and reads picture files: screenshots, what the game keeps for the player, and what comes over the network.
#pragma once

#include "engine/render/Renderer.h"

#include <filesystem>
#include <optional>
#include <string_view>

// False, with a line in the log, when it can't be written.
bool SavePng(const std::filesystem::path& file, const Pixels& pixels);

// The content of a PNG or JPEG file; none when it is damaged, or something else.
std::optional<Pixels> DecodePicture(std::string_view file);

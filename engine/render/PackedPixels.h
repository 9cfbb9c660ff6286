// Packs pictures for the build, and unpacks them for the game.
#pragma once

#include "engine/render/Renderer.h"

#include <optional>
#include <string>
#include <string_view>

std::string PackPixels(const Pixels& pixels);     // fast to unpack, and smaller than PNG for what this game draws
std::string PackBackground(const Pixels& pixels); // without alpha: not half as large, with a loss that nobody sees
std::optional<Pixels> UnpackPixels(std::string_view packed); // either; none when it is damaged

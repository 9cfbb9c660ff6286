// Pixels as the build stores them: fast to unpack, and smaller than PNG for what this game draws.
#pragma once

#include "engine/Renderer.h"

#include <optional>
#include <string>
#include <string_view>

std::string PackPixels(const Pixels& pixels);
std::optional<Pixels> UnpackPixels(std::string_view packed); // none when it is damaged

// Files that lie anywhere. Those that come with the game are found by Assets.
#pragma once

#include <filesystem>
#include <optional>
#include <string>

std::optional<std::string> ReadFile(const std::filesystem::path& path); // the whole file; none when it can't be opened

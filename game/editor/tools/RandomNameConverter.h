// Makes the list of names that the game draws from (game/platform/RandomNameManager.h) from a text with one a line. Its
// lines end with CR LF.
#pragma once

#include <filesystem>
#include <optional>

namespace RandomNameConverter {

// Gives how many there are. None, and a line in the log, when they can't be read or don't fit in the list.
std::optional<int> ConvertNames(const std::filesystem::path& text, const std::filesystem::path& list);

} // namespace RandomNameConverter

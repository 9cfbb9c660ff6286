// The fonts of the game, as Text::font calls them.
#pragma once

#include <string>

namespace FontManager {

inline const std::string mPoet = "poet";   // English and numbers: round and playful
inline const std::string mARIAL = "arial"; // every other language: it has all letters

} // namespace FontManager

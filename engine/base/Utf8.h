// The game's texts are UTF-8. Code that looks at single letters decodes them first; bytes that aren't valid become
// U+FFFD.
#pragma once

#include <string>
#include <string_view>

std::u32string DecodeUtf8(std::string_view text);
std::string EncodeUtf8(std::u32string_view letters);

// Texts are UTF-8; whoever looks at single letters decodes them first. What isn't valid becomes U+FFFD.
#pragma once

#include <string>
#include <string_view>

std::u32string DecodeUtf8(std::string_view text);
std::string EncodeUtf8(std::u32string_view letters);

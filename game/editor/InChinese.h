// Translates the sentences on what is wrong with a level. They are written in English, for the log and the command
// line, but designers read Chinese.
#pragma once

#include <string>
#include <string_view>

std::string InChinese(std::string_view fault); // the same text, when there is no translation

// What is wrong with a level is said in English, for the log and the command line. Designers read it in their language.
#pragma once

#include <string>
#include <string_view>

std::string InChinese(std::string_view fault); // as it stands, when nobody has translated it

// The language that the device is set to, such as "de_DE", or "" when it doesn't say.
#pragma once

#include <string>

std::string GetSystemLocale();

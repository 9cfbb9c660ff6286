// Opens web pages in the player's browser.
#pragma once

#include <string>

void OpenWebPage(const std::string& address);

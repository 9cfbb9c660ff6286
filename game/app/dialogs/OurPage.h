// Opens one of our own pages on the web, such as the privacy policy. Their addresses are settings of the platform,
// since pages move more often than the game is published; without one the player is told that the page has to wait.
#pragma once

#include <string_view>

void OpenOurPage(std::string_view setting);

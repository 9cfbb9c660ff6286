// Opens the shop, where there are more coins.
#pragma once

#include <string>

// The tag tells the store where the player came from; without one, the earlier tag stays.
void OpenShop(const std::string& sourceTag = "");

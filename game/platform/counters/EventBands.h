// Bands of a total, each with an event of its own. A band reaches from its number up to the next; the last has no end.
#pragma once

#include <string>
#include <vector>

using Bands = std::vector<double>;

// The role of the event for a total, such as GoldGetInSevenDay_300; nothing below the first band.
std::string GetBandEvent(const std::string& counter, const Bands& bands, double total);

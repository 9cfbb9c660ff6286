#include "game/platform/counters/EventBands.h"

#include <fmt/format.h>

#include <algorithm>

std::string GetBandEvent(const std::string& counter, const Bands& bands, double total) {
    const auto above = std::ranges::upper_bound(bands, total);
    return above == bands.begin() ? "" : fmt::format("{}_{}", counter, *(above - 1));
}

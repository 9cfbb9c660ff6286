// All packs but those of the seasons, in the order of their sellers. A new one is one more row here, and one more
// record in assets/platform/DefaultCommodityInfo.json.
#pragma once

#include "game/app/CommodityPack.h"

#include <algorithm>
#include <span>
#include <string>

namespace CommodityPacks {

inline constexpr float Forever = 876000;

// Commodity, rocket, bomb, ball, hammer, cross rocket, ferris wheel, adverts, coins, hours, best, hot, free, price
inline constexpr CommodityPack Shop[] = {
    {7, 0, 0, 0, 1, 1, 1, true, 350, 1, true, false, false, 1.99f},
    {8, 1, 1, 1, 1, 1, 1, true, 750, 2, false, false, false, 6.99f},
    {9, 2, 2, 2, 2, 2, 2, true, 1600, 24, false, true, false, 12.99f},
    {10, 4, 4, 4, 4, 4, 4, true, 3500, 168, false, false, false, 24.99f},
    {11, 8, 8, 8, 8, 8, 8, true, 8300, 720, false, false, false, 49.99f},
    {12, 16, 16, 16, 16, 16, 16, true, 20000, Forever, false, false, true, 99.99f},
    {1, 0, 0, 0, 0, 0, 0, true, 150, 1, false, false, false, 1.99f},
    {2, 0, 0, 0, 0, 0, 0, true, 500, 2, false, false, false, 4.99f},
    {3, 0, 0, 0, 0, 0, 0, true, 1000, 24, false, false, false, 9.99f},
    {4, 0, 0, 0, 0, 0, 0, true, 2000, 72, false, false, false, 19.99f},
    {5, 0, 0, 0, 0, 0, 0, true, 4000, 168, false, false, false, 39.99f},
    {6, 0, 0, 0, 0, 0, 0, true, 8000, Forever, false, false, false, 79.99f},
    {0, 0, 0, 0, 0, 0, 0, true, 0, 0, false, true, false, 0.99f},
    {20, 0, 0, 0, 0, 0, 0, true, 0, 2, false, true, false, 0.99f},
};

inline constexpr CommodityPack Gift[] = {
    {13, 1, 1, 1, 1, 1, 1, true, 350, 1, false, false, false, 1.99f},
    {14, 1, 1, 1, 1, 1, 1, true, 650, 1, false, false, false, 3.99f},
    {15, 1, 1, 1, 1, 1, 1, true, 1300, 24, false, false, false, 7.99f},
    {16, 3, 3, 3, 3, 3, 3, true, 3300, 72, false, false, false, 19.99f},
    {17, 6, 6, 6, 6, 6, 6, true, 6600, 240, false, false, false, 39.99f},
    {18, 15, 15, 15, 15, 15, 15, true, 18000, Forever, false, false, false, 89.99f},
};

inline constexpr CommodityPack Relive[] = {
    {44, 0, 0, 0, 1, 1, 1, true, 400, 0, false, false, false, 1.99f},
    {45, 2, 2, 2, 2, 2, 2, true, 2000, 24, false, false, false, 11.99f},
    {46, 3, 3, 3, 3, 3, 3, true, 3600, 72, false, false, false, 21.99f},
    {47, 4, 4, 4, 4, 4, 4, true, 5300, 240, false, false, false, 31.99f},
};

inline constexpr CommodityPack Hard[] = {
    {48, 1, 1, 1, 1, 1, 1, true, 500, 1, false, false, false, 2.99f},
    {49, 2, 2, 2, 2, 2, 2, true, 2100, 24, false, false, false, 12.99f},
    {50, 3, 3, 3, 3, 3, 3, true, 3800, 72, false, false, false, 22.99f},
    {51, 4, 4, 4, 4, 4, 4, true, 5500, 240, false, false, false, 32.99f},
};

// The one that a seller has under this number, or none.
constexpr const CommodityPack* Find(std::span<const CommodityPack> packs, int commodity) {
    const auto found = std::ranges::find(packs, commodity, &CommodityPack::CommodityId);
    return found == packs.end() ? nullptr : &*found;
}

} // namespace CommodityPacks

// All packs but those of the seasons, in the order of their sellers. A new one takes the next number of Commodities.h;
// CommodityManager.cpp names its product, and assets/platform/DefaultCommodityInfo.json its price.
#pragma once

#include "game/app/store/CommodityPack.h"

#include <algorithm>
#include <span>
#include <string>

namespace CommodityPacks {

inline constexpr float Forever = 876000;

inline constexpr CommodityPack Shop[] = {
    {.CommodityId = 7,
     .HammerNum = 1,
     .CrossRocketNum = 1,
     .FerrisWheelNum = 1,
     .Coins = 350,
     .InfiniteLifeHours = 1,
     .IsBest = true},
    WithEach(1, {.CommodityId = 8, .Coins = 750, .InfiniteLifeHours = 2}),
    WithEach(2, {.CommodityId = 9, .Coins = 1600, .InfiniteLifeHours = 24, .IsHot = true}),
    WithEach(4, {.CommodityId = 10, .Coins = 3500, .InfiniteLifeHours = 168}),
    WithEach(8, {.CommodityId = 11, .Coins = 8300, .InfiniteLifeHours = 720}),
    WithEach(16, {.CommodityId = 12, .Coins = 20000, .InfiniteLifeHours = Forever, .IsFree = true}),
    {.CommodityId = 1, .Coins = 150, .InfiniteLifeHours = 1},
    {.CommodityId = 2, .Coins = 500, .InfiniteLifeHours = 2},
    {.CommodityId = 3, .Coins = 1000, .InfiniteLifeHours = 24},
    {.CommodityId = 4, .Coins = 2000, .InfiniteLifeHours = 72},
    {.CommodityId = 5, .Coins = 4000, .InfiniteLifeHours = 168},
    {.CommodityId = 6, .Coins = 8000, .InfiniteLifeHours = Forever},
    {.CommodityId = 0, .IsHot = true},
    {.CommodityId = 20, .InfiniteLifeHours = 2, .IsHot = true},
};

inline constexpr CommodityPack Gift[] = {
    WithEach(1, {.CommodityId = 13, .Coins = 350, .InfiniteLifeHours = 1}),
    WithEach(1, {.CommodityId = 14, .Coins = 650, .InfiniteLifeHours = 1}),
    WithEach(1, {.CommodityId = 15, .Coins = 1300, .InfiniteLifeHours = 24}),
    WithEach(3, {.CommodityId = 16, .Coins = 3300, .InfiniteLifeHours = 72}),
    WithEach(6, {.CommodityId = 17, .Coins = 6600, .InfiniteLifeHours = 240}),
    WithEach(15, {.CommodityId = 18, .Coins = 18000, .InfiniteLifeHours = Forever}),
};

inline constexpr CommodityPack Relive[] = {
    {.CommodityId = 44, .HammerNum = 1, .CrossRocketNum = 1, .FerrisWheelNum = 1, .Coins = 400},
    WithEach(2, {.CommodityId = 45, .Coins = 2000, .InfiniteLifeHours = 24}),
    WithEach(3, {.CommodityId = 46, .Coins = 3600, .InfiniteLifeHours = 72}),
    WithEach(4, {.CommodityId = 47, .Coins = 5300, .InfiniteLifeHours = 240}),
};

inline constexpr CommodityPack Hard[] = {
    WithEach(1, {.CommodityId = 48, .Coins = 500, .InfiniteLifeHours = 1}),
    WithEach(2, {.CommodityId = 49, .Coins = 2100, .InfiniteLifeHours = 24}),
    WithEach(3, {.CommodityId = 50, .Coins = 3800, .InfiniteLifeHours = 72}),
    WithEach(4, {.CommodityId = 51, .Coins = 5500, .InfiniteLifeHours = 240}),
};

// The one that a seller has under this number, or none.
constexpr const CommodityPack* Find(std::span<const CommodityPack> packs, int commodity) {
    const auto found = std::ranges::find(packs, commodity, &CommodityPack::CommodityId);
    return found == packs.end() ? nullptr : &*found;
}

} // namespace CommodityPacks

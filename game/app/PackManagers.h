// Who sells packs. After a purchase they are asked in this order for the pack of the commodity: GetPackById(int) gives
// a const CommodityPack*, or none.
#pragma once

#include <string_view>

inline constexpr std::string_view PackManagers[] = {
    "ShopCommodityManager", "GiftPackage",          "HalloweenPackManager",    "ChristmasPackManager",
    "MotherDayPackManager", "FatherDayPackManager", "ThanksgivingPackManager", "SummerDayPackManager",
    "RelivePackManager",    "HardPackManager",
};

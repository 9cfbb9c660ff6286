// Who sells packs, in the order in which they are asked for the pack of a commodity: GetPackById(int) gives a
// const CommodityPack*, or none. After the purchase the seller is told.
#pragma once

#include <string_view>

struct PackManager {
    std::string_view getPack;
    std::string_view onBought, alsoOnBought = "";
};

inline constexpr PackManager PackManagers[] = {
    {"ShopCommodityManager.GetPackById", ""},
    {"GiftPackage.GetPackById", "GiftPackage.OnGiftBought"},
    {"HalloweenPackManager.GetPackById", "HalloweenPackManager.OnPackBought"},
    {"ChristmasPackManager.GetPackById", "ChristmasPackWindow.Refresh"},
    {"MotherDayPackManager.GetPackById", "MotherDayPackWindow.Refresh"},
    {"FatherDayPackManager.GetPackById", "FatherDayPackWindow.Refresh"},
    {"ThanksgivingPackManager.GetPackById", "ThanksgivingPackWindow.Refresh"},
    {"SummerDayPackManager.GetPackById", "SummerDayPackWindow.Refresh", "IndependencePackWindow.Refresh"},
    {"RelivePackManager.GetPackById", ""},
    {"HardPackManager.GetPackById", ""},
};

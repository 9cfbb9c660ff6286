// The managers that sell packs all year round, in the order in which they are asked for the pack of a commodity:
// GetPackById(int) gives a const CommodityPack*, or none. The one that has sold it is told. Dated events are asked
// after them.
#pragma once

#include <string_view>

struct PackManager {
    std::string_view getPack, onBought;
};

inline constexpr PackManager PackManagers[] = {
    {"ShopCommodityManager.GetPackById", ""},
    {"GiftPackage.GetPackById", "GiftPackage.OnGiftBought"},
    {"RelivePackManager.GetPackById", ""},
    {"HardPackManager.GetPackById", ""},
};

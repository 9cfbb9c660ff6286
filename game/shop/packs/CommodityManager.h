// Knows the products of the store: which of the game's commodities each is, and what it costs where the player lives.
// At first these are the records of assets/platform/DefaultCommodityInfo.json; what the store reports takes their
// place.
#pragma once

#include "game/shop/packs/CommodityInfo.h"

#include <string_view>
#include <vector>

class CommodityManager {
public:
    static CommodityManager& GetInstance();

    void Init();
    void ReadCommodityInfos(const std::string& json); // a list of records; others in the catalogue stay

    const CommodityInfo* GetCommodityInfo(int commodity) const; // or none
    std::string GetPriceText(int commodity) const;              // empty for a product that isn't known
    float GetListPrice(int commodity) const;                    // in US dollars, before the store has said anything
    static int GetCommodityId(std::string_view productId);      // -1 for one that the game doesn't sell

private:
    std::vector<CommodityInfo> mListed, mInfos; // one for each product
};

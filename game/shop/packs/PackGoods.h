// Shows what is in a pack beside coins, each thing as a small picture with its number.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/store/CommodityPack.h"
#include "game/shop/packs/ShopItemElement.h"

#include <string>

class PackGoods : public Component {
public:
    void Show(const CommodityPack& pack);

    static std::string GetLifeText(const CommodityPack& pack); // unlimited lives: "2h", "7d", "~" for ever

private:
    PARTS(ShopItemElement, mItemList); // boosters and tools: as many places as kinds
    OPTIONAL_PART(Object, mLife);
    OPTIONAL_PART(Text, mTextLiveTime);
    VALUE(std::string, mTimes, "*"); // before each number
};

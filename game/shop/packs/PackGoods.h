// The boosters and tools in a pack, each as a small picture with its number; there are as many places as kinds.
#pragma once

#include "engine/Part.h"
#include "game/shop/CommodityPack.h"
#include "game/shop/packs/ShopItemElement.h"

#include <string>

class PackGoods : public Component {
public:
    void Show(const CommodityPack& pack);

    static std::string GetLifeText(float hours); // unlimited lives: "2h", "7d", "~" for ever

private:
    PARTS(ShopItemElement, mItemList);
};

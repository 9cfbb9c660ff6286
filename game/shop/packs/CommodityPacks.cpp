// These sellers are asked by name for the pack that was bought.
#include "game/shop/packs/CommodityPacks.h"

#include "game/app/Named.h"

static auto FindIn(std::span<const CommodityPack> packs) {
    return [packs](int commodity) { return CommodityPacks::Find(packs, commodity); };
}

static const Entry shop("ShopCommodityManager.GetPackById", FindIn(CommodityPacks::Shop));
static const Entry gift("GiftPackage.GetPackById", FindIn(CommodityPacks::Gift));
static const Entry relive("RelivePackManager.GetPackById", FindIn(CommodityPacks::Relive));
static const Entry hard("HardPackManager.GetPackById", FindIn(CommodityPacks::Hard));

#include "game/shop/offers/PackOffer.h"

#include "game/board/Outside.h"
#include "game/shop/packs/CommodityPacks.h"

static const Handler helping(offerHelp, [] {
    const bool isDue = PackOffer::Hard().CanAutoPop();
    if (isDue) PackOffer::Hard().MarkPopped();
    return isDue;
});

PackOffer& PackOffer::Relive() {
    static PackOffer offer(CommodityPacks::Relive, 600, "qv_KeyLastPopTime_RelivePackManager", "qv_relive_pack_index_");
    return offer;
}

PackOffer& PackOffer::Hard() {
    static PackOffer offer(CommodityPacks::Hard, 900, "qv_KeyLastPopTime_HardPackManager", "qv_hard_lv_pack_index_");
    return offer;
}

const CommodityPack& PackOffer::GetPack() const {
    const int first = mPacks.front().CommodityId, last = mPacks.back().CommodityId;
    return mPacks[std::size_t(std::clamp(mCommodity.Get(), first, last) - first)];
}

void PackOffer::Advance() {
    const int next = GetPack().CommodityId + 1;
    mCommodity = next > mPacks.back().CommodityId ? mPacks.front().CommodityId : next;
}

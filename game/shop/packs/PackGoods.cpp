#include "game/shop/packs/PackGoods.h"

#include "game/app/player/IconNames.h"

#include <fmt/format.h>

COMPONENT(PackGoods);
COMPONENT(ShopItemElement);

struct Good {
    int CommodityPack::*count;
    const char* icon;
};
static constexpr Good goods[] = {
    {&CommodityPack::RandomPosRocket, IconNames::Rocket},  {&CommodityPack::HammerNum, IconNames::Hammer},
    {&CommodityPack::RandomPosBomb, IconNames::Bomb},      {&CommodityPack::CrossRocketNum, IconNames::CrossRocket},
    {&CommodityPack::RandomPosBall, IconNames::ColorBall}, {&CommodityPack::FerrisWheelNum, IconNames::FerrisWheel},
};

void PackGoods::Show(const CommodityPack& pack) {
    if (mLife) mLife->SetActive(pack.InfiniteLifeHours > 0);
    if (mTextLiveTime) mTextLiveTime->text = GetLifeText(pack);
    std::size_t shown = 0;
    for (const Good& good : goods) {
        const int count = pack.*good.count;
        if (count <= 0 || shown == mItemList.size()) continue;
        ShopItemElement& item = *mItemList[shown++];
        item.SetItem(good.icon, *mTimes + std::to_string(count));
        item.GetObject().SetActive(true);
    }
    for (; shown < mItemList.size(); ++shown) mItemList[shown]->GetObject().SetActive(false);
}

std::string PackGoods::GetLifeText(const CommodityPack& pack) {
    if (pack.GivesLivesForEver()) return "~";
    const float hours = pack.InfiniteLifeHours;
    return hours <= 24 ? fmt::format("{:g}h", hours) : fmt::format("{:g}d", hours / 24);
}

#include "game/shop/offers/ReliveGiftPack.h"

#include "engine/scene/Template.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(ReliveGiftPack);

bool ReliveGiftPack::ShowGrantedGoods(const std::vector<RewardItem>& goods) {
    if (!GetObject().IsShown()) return false;
    GetObject().SetActive(false);
    ShowRewards(goods);
    mBought();
    return true;
}

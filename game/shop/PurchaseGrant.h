// Hands out what the store has sold: the goods first, safely stored, then windows and statistics.
#pragma once

#include "game/app/Hook.h"
#include "game/app/player/RewardItem.h"
#include "game/app/store/CommodityPack.h"

#include <functional>
#include <vector>

struct SoldPack {
    const CommodityPack* pack = nullptr; // none when nobody sells such a pack
    std::function<void()> onBought = [] {};
};
inline Hook<SoldPack(int commodity)> findPack; // asks all who sell packs
inline Hook<void()> onMovesBought;             // these two are no packs
inline Hook<void()> onMonthSignBought;

class PurchaseGrant {
public:
    static void Grant(int commodity);

    // One line for each thing in the pack, as the popups show them.
    static std::vector<RewardItem> ListGoods(const CommodityPack& pack);

    // In the place of the window that sold the pack, if one is still open.
    static void ShowPurchasedItems(const CommodityPack& pack);
};

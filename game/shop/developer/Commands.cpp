// A script command that shows rewards without earning them.
#include "game/app/developer/GameCommand.h"
#include "game/shop/PurchaseGrant.h"
#include "game/shop/packs/CommodityPacks.h"
#include "game/shop/rewards/ShowRewards.h"

#include <cstdlib>

static std::string ShowSome(World&, const DriverCommand::Words& words) {
    std::vector<RewardItem> goods = PurchaseGrant::ListGoods(CommodityPacks::Shop[5]);
    const std::size_t count = std::min(goods.size(), std::size_t(std::abs(std::atoi(words[0].c_str()))));
    if (count == 0) return ShowReward(goods[6]), std::string();
    goods.erase(goods.begin(), goods.end() - std::ptrdiff_t(count));
    ShowRewards(goods);
    return "";
}

static const GameCommand rewards("rewards", "N", "shows N rewards; 0: a large one", &ShowSome);

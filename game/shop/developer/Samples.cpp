// Fills windows of the shop as the game might, for developers who open them by a script.
#include "game/app/GameConfigManager.h"
#include "game/app/developer/WindowSample.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/Prize.h"
#include "game/platform/PurchaseResultWindow.h"
#include "game/shop/BuyPropWindow.h"
#include "game/shop/offers/GiftPackage.h"
#include "game/shop/rewards/ItemGetWindow.h"
#include "game/shop/rewards/MultiItemGetWindow.h"

#include <algorithm>

static const WindowSample bombs("BuyPropWindow", [](Object& window) {
    window.Get<BuyPropWindow>()->SetProp(PrizeType::prop_RandomPosBomb, {});
});
static const WindowSample result("PurchaseResultWindow", [](Object& window) {
    window.Get<PurchaseResultWindow>()->ShowResult(PurchaseResult::success);
});
static const WindowSample offer("GiftPackageWindow", [](Object& window) {
    int& level = ProgressManager::GetInstance().mCurrentLevel;
    level = std::max(level, GameConfigManager::GetInstance().GetUnlockLevels().GiftPackageLevel);
    GiftPackage::GetInstance().Init(); // nothing is offered on a day's first start
    GiftPackage::GetInstance().GetRemainingSeconds();
    window.SetActive(false); // it looks for the offer when it appears
    window.SetActive(true);
});
static const WindowSample oneReward("ItemGetWindow", [](Object& window) {
    window.Get<ItemGetWindow>()->Show(ListPrize({.Coins = 50}).front(), {});
});
static const WindowSample someRewards("MultiItemGetWindow", [](Object& window) {
    window.Get<MultiItemGetWindow>()->Show(ListPrize({.Coins = 50, .Lives = 2}), {});
});

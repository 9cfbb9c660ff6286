// Windows of the shop, as the game might open them.
#include "game/app/developer/WindowSample.h"
#include "game/shop/BuyPropWindow.h"
#include "game/shop/PurchaseResultWindow.h"

static const WindowSample bombs("BuyPropWindow", [](Object& window) {
    window.Get<BuyPropWindow>()->SetProp(PrizeType::prop_RandomPosBomb, {});
});
static const WindowSample result("PurchaseResultWindow", [](Object& window) {
    window.Get<PurchaseResultWindow>()->ShowResult(PurchaseResult::success);
});

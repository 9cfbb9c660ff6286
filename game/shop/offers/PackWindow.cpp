#include "game/shop/offers/PackWindow.h"

#include "game/app/Named.h"
#include "game/app/player/ShowRewards.h"
#include "game/app/windows/PanelHelper.h"

COMPONENT(PackWindow);

void PackWindow::SetCallbacks(Callback<> closed, Callback<> bought) {
    SetOnClosed(std::move(closed));
    mBought = std::move(bought);
}

void PackWindow::OnShown() {
    Dialog::OnShown();
    mPack->SetPack(GetOffer().GetPack());
}

void PackWindow::OnPurchased() {
    GetOffer().Advance();
    GetObject().SetActive(false);
    mOnClosed = {};
    std::exchange(mBought, {})();
}

static const Entry reliveGranted("RelivePackWindow.ShowGrantedGoods", [](const std::vector<RewardItem>& goods) {
    Object* const window = PanelHelper::FindShown("RelivePackWindow");
    if (!window) return false;
    ShowRewards(goods);
    window->Get<PackWindow>()->OnPurchased();
    return true;
});
static const Entry helpGranted("HardPackWindow.ShowGrantedGoods", [](const std::vector<RewardItem>& goods) {
    if (!ShowRewardsInPlaceOf("HardPackWindow", goods)) return false;
    PackOffer::Hard().Advance();
    return true;
});

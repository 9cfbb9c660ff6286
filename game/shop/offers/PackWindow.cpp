// What follows a purchase.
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
    GetObject().SetActive(false);
    mOnClosed = {};
    std::exchange(mBought, {})();
}

bool PackWindow::ShowGrantedGoods(const std::vector<RewardItem>& goods) {
    GetObject().SetActive(false);
    ShowRewards(goods, std::exchange(mOnClosed, {}));
    return true;
}

static PackWindow* FindPack(const std::string& name) {
    return PanelHelper::IsShown(name) ? PanelHelper::GetInstance()->GetWindow(name)->Get<PackWindow>() : nullptr;
}

static const Entry reliveBought("RelivePackWindow.OnPurchased", [] {
    if (PackWindow* const window = FindPack("RelivePackWindow")) window->OnPurchased();
});
static const Entry helpGranted("HardPackWindow.ShowGrantedGoods", [](const std::vector<RewardItem>& goods) {
    PackWindow* const window = FindPack("HardPackWindow");
    return window && window->ShowGrantedGoods(goods);
});

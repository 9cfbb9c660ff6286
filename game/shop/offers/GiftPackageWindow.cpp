// How long it is offered, and what follows a purchase.
#include "game/shop/offers/GiftPackageWindow.h"

#include "game/app/CommonHelper.h"
#include "game/app/Named.h"
#include "game/app/player/ShowRewards.h"
#include "game/shop/offers/GiftPackage.h"

COMPONENT(GiftPackageWindow);
ENTER(GiftPackageWindow, ShowGrantedGoods);

void GiftPackageWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
}

void GiftPackageWindow::OnShown() {
    Dialog::OnShown();
    CountDown();
}

Routine GiftPackageWindow::CountDown() {
    while (true) {
        mTextCountDown->text = CommonHelper::FormatRest("OfferLasts", GiftPackage::GetInstance().GetRemainingSeconds());
        co_await Seconds(1);
    }
}

bool GiftPackageWindow::ShowGrantedGoods(const std::vector<RewardItem>& goods) {
    if (!GetObject().IsShown()) return false;
    GetObject().SetActive(false);
    ShowRewards(goods, std::exchange(mOnClosed, {}));
    return true;
}

#include "game/shop/offers/GiftPackageWindow.h"

#include "game/app/CommonHelper.h"
#include "game/app/Named.h"
#include "game/app/player/ShowRewards.h"
#include "game/shop/offers/GiftPackage.h"

COMPONENT(GiftPackageWindow);

static const Entry granted("GiftPackageWindow.ShowGrantedGoods", [](const std::vector<RewardItem>& goods) {
    return ShowRewardsInPlaceOf("GiftPackageWindow", goods);
});

void GiftPackageWindow::OnShown() {
    Dialog::OnShown();
    CountDown();
}

Routine GiftPackageWindow::CountDown() {
    while (true) {
        mTextCountDown->text = CommonHelper::FormatTime(GiftPackage::GetInstance().GetRemainingSeconds());
        co_await Seconds(1);
    }
}

#include "game/shop/offers/GiftPackageWindow.h"

#include "game/app/CommonHelper.h"
#include "game/shop/offers/GiftPackage.h"

COMPONENT(GiftPackageWindow);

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

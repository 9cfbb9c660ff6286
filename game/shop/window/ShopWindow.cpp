#include "game/shop/window/ShopWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/PurchaseContext.h"

COMPONENT(ShopWindow);

void ShopWindow::OnCreated() {
    Dialog::OnCreated();
    for (Object* const tab : {mButtonShop.Get(), mButtonMonthSign.Get()}) PointerListener::Get(tab, false);
    OnClick(mButtonShop, {this, [this] { ShowTab(ShopTab::shop); }});
    OnClick(mButtonMonthSign, {this, [this] { ShowTab(ShopTab::monthSign); }});
}

void ShopWindow::OnShown() {
    Dialog::OnShown();
    NativeBridge::HideBanner();
    NativeBridge::SetAdjustEvent("shop_shown");
    ShowTab(mUIType);
}

void ShopWindow::ShowTab(ShopTab tab) {
    const bool showsPass = tab == ShopTab::monthSign;
    mUIType = tab;
    mTextTitle->Show(showsPass ? "{MonthSignDailyGiftBag}" : "{Shop}");
    mShopItemWidget->GetObject().SetActive(!showsPass);
    mPass->SetActive(showsPass);
    mButtonShop->SetActive(showsPass);
    mButtonMonthSign->SetActive(!showsPass);
}

void ShopWindow::OnHidden() {
    NativeBridge::ShowBanner();
    mUIType = ShopTab::shop;
    PurchaseContext::GetInstance().SetSourceTag("");
}

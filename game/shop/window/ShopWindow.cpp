#include "game/shop/window/ShopWindow.h"

#include "engine/scene/Template.h"
#include "game/app/Named.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/PurchaseContext.h"
#include "game/shop/videos/VideoCounter.h"

COMPONENT(ShopWindow);
ENTER(ShopWindow, GetCoinScreenPosition);
ENTER(ShopWindow, StepGoldCounter);

void ShopWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    if (const Template* const pass = Template::Get("MonthSignWidget")) pass->Make(*mPass)->SetActive(true);
    for (Object* button : mButtonClose) OnClick(button, {this, &ShopWindow::OnCloseClicked});
    OnClick(mButtonShop, {this, [this] { ShowTab(ShopTab::shop); }});
    OnClick(mButtonMonthSign, {this, [this] { ShowTab(ShopTab::monthSign); }});
}

void ShopWindow::OnShown() {
    Dialog::OnShown();
    NativeBridge::HideBanner();
    NativeBridge::SetAdjustEvent("shop_shown");
    ShowTab(mUIType);
}

// A player who came from the map by himself, and has nothing to go on with, may be offered a few coins when he leaves.
void ShopWindow::OnCloseClicked() {
    if (!IsAwaited() && !PurchaseContext::GetInstance().HasSourceTag() && PanelHelper::IsShown("MainWindow") &&
        AreFreeCoinsDue())
        SetOnClosed({this, [] { PanelHelper::Open("FreeCoinsWindow"); }});
    Close();
}

void ShopWindow::ShowTab(ShopTab tab) {
    const bool hasPass = !mPass->GetChildren().empty(), showsPass = hasPass && tab == ShopTab::monthSign;
    mUIType = tab;
    mTextTitle->Show(showsPass ? "{WeeklyPass}" : "{Shop}");
    mShopItemWidget->GetObject().SetActive(!showsPass);
    mPass->SetActive(showsPass);
    mButtonShop->SetActive(showsPass);
    mButtonMonthSign->SetActive(hasPass && !showsPass);
}

void ShopWindow::OnHidden() {
    NativeBridge::ShowBanner();
    mUIType = ShopTab::shop;
    PurchaseContext::GetInstance().SetSourceTag("");
}

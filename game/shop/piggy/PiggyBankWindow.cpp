#include "game/shop/piggy/PiggyBankWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/CommonHelper.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/store/Commodities.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(PiggyBankWindow);

static PiggyBankManager& GetPiggy() { return PiggyBankManager::GetInstance(); }

void PiggyBankWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    OnClick(mButtonBuy, {this, &PiggyBankWindow::OnBuyClicked});
    OnClick(mButtonContinue, {this, &PiggyBankWindow::Close});
    OnClick(mButtonDetail, {this, &PiggyBankWindow::OnDetailClicked});
}

void PiggyBankWindow::OnShown() {
    Dialog::OnShown();
    Refresh();
    mPiggyBankLvUp->Refresh(false);
    CountDown();
    SlideIn();
    NativeBridge::SetAdjustEventOnce("piggy_bank_first_seen", "first_open_piggy_bank_ui");
}

void PiggyBankWindow::Close() {
    mStrip->SetActive(false);
    Dialog::Close();
}

void PiggyBankWindow::Refresh() {
    const PiggyBankLevelInfo& level = GetPiggy().GetCurrentLevel();
    const float room = mImageProgress->GetObject().GetSize().x, threshold = float(level.BuyThreshold);
    mTextCurGold->text = std::to_string(GetPiggy().GetSavedCoins());
    mTextThreshold->text = std::to_string(level.BuyThreshold);
    mTextCapacity->text = std::to_string(level.Capacity);
    mImageProgress->fill = float(GetPiggy().GetSavedCoins()) / float(level.Capacity);
    mImageSign->position.x = (threshold / float(level.Capacity) - 0.5f) * room;
    mTextDesc->Show("{PiggyBankTitleDesc_1}", "55", std::to_string(level.BuyThreshold));

    const bool canBuy = GetPiggy().CanBuy();
    mButtonBuy->SetActive(canBuy);
    mButtonContinue->SetActive(!canBuy);
    if (GetPiggy().IsFree()) Label::On(mButtonBuy).Show("{Free}");
    else Label::On(mButtonBuy).text = CommodityManager::GetInstance().GetPriceText(Commodities::PiggyBank);
}

Routine PiggyBankWindow::CountDown() {
    while (true) {
        mTextCountDown->text = CommonHelper::FormatDays(GetPiggy().GetRemainingSeconds());
        co_await Seconds(1);
    }
}

// The strip slides in once the panel stands.
Routine PiggyBankWindow::SlideIn() {
    mStrip->SetActive(false);
    co_await Seconds(0.3f);
    if (IsClosing()) co_return;
    mStrip->SetActive(true);
    mStrip->position.y = -335;
    MoveYTo(mStrip, 0, 0.2f, Ease::OutSine);
}

void PiggyBankWindow::OnDetailClicked() {
    const auto showButtons = [this](bool areShown) {
        mButtonDetail->SetActive(areShown);
        for (Object* const button : mButtonClose) button->SetActive(areShown);
    };
    PanelHelper::Open("PiggyBankDetailWindow", [&](Object& window) {
        showButtons(false);
        window.Get<Dialog>()->SetOnClosed({this, [=] { showButtons(true); }});
    });
}

void PiggyBankWindow::OnBuyClicked() {
    if (GetPiggy().IsFree()) GetPiggy().ClaimFree();
    else GameInterfaceManager::GetInstance().BuyCommodity(Commodities::PiggyBank);
}

void PiggyBankWindow::ShowClaimedCoins(const std::vector<RewardItem>& coins) {
    ShowRewards(coins, {this, [this] {
                            Refresh();
                            mPiggyBankLvUp->Refresh(true);
                        }});
}

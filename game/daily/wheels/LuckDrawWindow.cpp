// What a spin costs and brings.
#include "game/daily/wheels/LuckDrawWindow.h"

#include "engine/Tween.h"
#include "game/app/EventWindow.h"
#include "game/app/Named.h"
#include "game/app/PointerListener.h"
#include "game/app/ShowRewards.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/daily/wheels/LuckDrawManager.h"
#include "game/platform/GameInterfaceManager.h"

COMPONENT(LuckDrawWindow);
ENTER(LuckDrawWindow, OnAdRewarded);
ENTER(LuckDrawWindow, ShowContinueOnly);

static LuckDrawManager& GetDraw() { return LuckDrawManager::GetInstance(); }

void LuckDrawWindow::Open(const Callback<>& closed) {
    EventWindow::Open(GetDraw().IsValid() ? "LuckDrawWindow" : "LuckDrawNoticeWindow", {}, closed);
}

void LuckDrawWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    OnClick(mButtonContinue, {this, &LuckDrawWindow::Close});
    OnClick(mButtonTurn, {this, &LuckDrawWindow::OnSpinClicked});
    OnClick(mButtonAds, {this, &LuckDrawWindow::OnVideoClicked});
    mWheel->SetSlots(LuckDrawManager::GetPrizes());
}

void LuckDrawWindow::OnShown() {
    Dialog::OnShown();
    GetDraw().AddPopCount();
    mTipWidget->SetActive(!GetDraw().GetTipTexts().empty());
    ShowTickets();
    ShowSpinButtons(GetDraw().CanWatchAdSpin());
}

void LuckDrawWindow::ShowTickets() { mTextTicketNum->Show("{Left}", "55", std::to_string(GetDraw().GetTicketCount())); }

void LuckDrawWindow::ShowSpinButtons(bool isVideoOffered) {
    mButtonContinue->SetActive(false);
    mButtonTurn->SetActive(true);
    mButtonAds->SetActive(isVideoOffered);
}

void LuckDrawWindow::ShowContinueOnly() {
    mButtonContinue->SetActive(true);
    mButtonTurn->SetActive(false);
    mButtonAds->SetActive(false);
}

void LuckDrawWindow::OnSpinClicked() {
    if (mWheel->IsTurning()) return;
    const int tickets = GetDraw().GetTicketCount();
    if (tickets <= 0) {
        const std::string wins = std::to_string(LuckDrawManager::GetWinsPerTicket());
        return SimpleInfoTipWindow::Open(Replace(Localize("{JackpotNoTicketTip}").value_or(""), "3", wins));
    }
    GetDraw().SetTicketCount(tickets - 1);
    ShowTickets();
    ShakeScale(&mTextTicketNum->GetObject(), {0.2f, 0.2f}, 0.3f);
    StartSpin();
}

void LuckDrawWindow::OnVideoClicked() {
    GameInterfaceManager& platform = GameInterfaceManager::GetInstance();
    platform.SetVideoRewardKind(VideoRewardKind::luckDraw_Ads);
    platform.PlayVideo(LuckDrawManager::AdsName);
}

void LuckDrawWindow::OnAdRewarded() {
    if (mWheel->IsTurning()) return;
    GetDraw().AddAdSpin();
    StartSpin();
}

void LuckDrawWindow::StartSpin() {
    mSlot = LuckDrawManager::PickPrizeSlot();
    mWheel->Spin(mSlot, {this, &LuckDrawWindow::OnSpinFinished});
    for (Object* button : {&*mButtonTurn, &*mButtonAds}) button->SetActive(false);
    for (Object* button : mButtonClose) button->SetActive(false);
}

// Also when the window was hidden meanwhile: the spin is paid.
void LuckDrawWindow::OnSpinFinished() {
    LuckDrawManager::GrantPrize(mSlot);
    for (Object* button : mButtonClose) BounceIn(button);
    if (!GetObject().IsShown()) return;
    ShowSpinButtons(GetDraw().CanWatchAdSpin());
    ShowRewards({LuckDrawManager::GetPrizes()[std::size_t(mSlot)]});
}

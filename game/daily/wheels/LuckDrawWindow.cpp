#include "game/daily/wheels/LuckDrawWindow.h"

#include "engine/scene/Tween.h"
#include "game/app/GameLog.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/EventWindow.h"
#include "game/daily/wheels/LuckDrawManager.h"
#include "game/daily/wheels/PaidSpin.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(LuckDrawWindow);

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
}

void LuckDrawWindow::OnShown() {
    Dialog::OnShown();
    GetDraw().AddPopCount();
    mWheel->SetSlots(LuckDrawManager::GetPrizes(), "×");
    ShowTickets();
    ShowSpinButtons(GetDraw().CanWatchAdSpin());
}

void LuckDrawWindow::ShowTickets() { mTextTicketNum->Show("{Left}:" + std::to_string(GetDraw().GetTicketCount())); }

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
    if (tickets <= 0) return TellHowToGetOne();
    GetDraw().SetTicketCount(tickets - 1);
    ShowTickets();
    ShakeScale(&mTextTicketNum->GetObject(), {0.2f, 0.2f}, 0.3f);
    StartSpin();
}

void LuckDrawWindow::TellHowToGetOne() {
    if (const auto tip = Localize("{JackpotNoTicketTip}"))
        SimpleInfoTipWindow::Refuse(Replace(*tip, "3", std::to_string(LuckDrawManager::GetWinsPerTicket())));
}

void LuckDrawWindow::OnVideoClicked() {
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::luckDraw_Ads, LuckDrawManager::AdsName);
}

// When the wheel can't turn for the video, because it turns already or isn't seen, the prize comes without it.
void LuckDrawWindow::OnAdRewarded() {
    GetDraw().AddAdSpin();
    if (sInstance) sInstance->mButtonAds->SetActive(false);
    if (sInstance && sInstance->mWheel->IsFree()) return sInstance->StartSpin();
    const int slot = LuckDrawManager::PickPrizeSlot();
    LuckDrawManager::GrantPrize(slot);
    ShowRewards({LuckDrawManager::GetPrizes()[std::size_t(slot)]});
}

void LuckDrawWindow::StartSpin() {
    mSlot = LuckDrawManager::PickPrizeSlot();
    const RewardItem prize = LuckDrawManager::GetPrizes()[std::size_t(mSlot)];
    PaidSpin::Begin(prize.PrizeType, prize.Count);
    mWheel->Spin(mSlot, {this, &LuckDrawWindow::OnSpinFinished});
    AllowSpins(false);
    for (Object* button : mButtonClose) button->SetActive(false);
}

void LuckDrawWindow::AllowSpins(bool areAllowed) {
    for (Object* button : {&*mButtonTurn, &*mButtonAds}) button->catchesTaps = areAllowed;
    for (Object* cover : mBlackList) cover->SetActive(!areAllowed);
}

// The spin is paid, so its prize also comes when the window was hidden meanwhile.
void LuckDrawWindow::OnSpinFinished() {
    GameLog::Log("the wheel has stopped at slot {}", mSlot);
    LuckDrawManager::GrantPrize(mSlot);
    PaidSpin::End();
    AllowSpins(true);
    for (Object* button : mButtonClose) BounceIn(button);
    if (!GetObject().IsShown()) return;
    ShowRewards({LuckDrawManager::GetPrizes()[std::size_t(mSlot)]});
}

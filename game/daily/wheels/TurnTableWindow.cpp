#include "game/daily/wheels/TurnTableWindow.h"

#include "game/app/CommonHelper.h"
#include "game/app/GameLog.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/daily/wheels/PaidSpin.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/VideoReadyCache.h"
#include "game/shop/OpenShop.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(TurnTableWindow);

static constexpr const char* AdsName = "spin";

static TurnTableManager& GetTurnTable() { return TurnTableManager::GetInstance(); }

void TurnTableWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    OnClick(mButtonTurn_Ads, {this, &TurnTableWindow::OnVideoClicked});
    OnClick(mButtonTurn_Gold, {this, &TurnTableWindow::OnGoldClicked});
    std::vector<RewardItem> slots;
    for (const TurnTableSlot& slot : TurnTableManager::GetSlots()) slots.push_back(slot.ToReward());
    mWheel->SetSlots(slots, "*");
    mTextPrice->text = std::to_string(TurnTableManager::SpinPrice);
}

void TurnTableWindow::OnShown() {
    Dialog::OnShown();
    VideoReadyCache::GetInstance().CheckVideoReady(AdsName);
    KeepRefreshing();
    if (mButtonTurn_Ads->IsActive() && mButtonTurn_Ads->catchesTaps)
        NativeBridge::SetAdjustEvent("wheel_video_offered");
}

Routine TurnTableWindow::KeepRefreshing() {
    while (true) {
        RefreshButtons();
        co_await Seconds(1);
    }
}

void TurnTableWindow::RefreshButtons() {
    const bool isTurning = mWheel->IsTurning(), isFree = GetTurnTable().GetFreeSpinCount() > 0;
    const bool hasVideo =
        !GetTurnTable().IsAdLimitReached() && VideoReadyCache::GetInstance().GetCachedVideoReady(AdsName);
    const int wait = isFree ? 0 : GetTurnTable().GetAdCooldownSeconds();
    mButtonTurn_Ads->SetActive(!isTurning && (isFree || hasVideo));
    mButtonTurn_Ads->catchesTaps = wait <= 0;
    mButtonTurn_Gold->SetActive(!isTurning && !isFree);
    mAds->SetActive(!isFree);
    mTextFreeSpin->SetActive(wait <= 0);
    mTextAdsCountDown->GetObject().SetActive(wait > 0);
    mTextAdsCountDown->text = CommonHelper::FormatTime(wait);
}

void TurnTableWindow::OnVideoClicked() {
    if (GetTurnTable().GetFreeSpinCount() > 0) return StartSpin(SpinSource::free);
    NativeBridge::SetAdjustEvent("wheel_video_clicked");
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::turnTableAds, AdsName);
}

// When the wheel can't turn for the video, because it turns already or isn't seen, the prize comes without it.
void TurnTableWindow::OnAdRewarded() {
    if (sInstance && sInstance->mWheel->IsFree()) return sInstance->StartSpin(SpinSource::ads);
    const int slot = GetTurnTable().PickSlot();
    GetTurnTable().BookSpin(SpinSource::ads);
    GetTurnTable().GrantSlot(slot);
    ShowReward(TurnTableManager::FindSlot(slot)->ToReward());
}

void TurnTableWindow::OnGoldClicked() {
    if (mWheel->IsTurning()) return;
    PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    if (player.Gold < TurnTableManager::SpinPrice) return OpenShop("L4");
    NativeBridge::SetAdjustEvent("wheel_spin_bought");
    player.Gold -= TurnTableManager::SpinPrice;
    AudioManager::PlaySound("sound_coins_paid");
    PlayerDataManager::GetInstance().SetPlayerData(player);
    mTopBarWidget->StepGoldCounter();
    StartSpin(SpinSource::gold);
}

void TurnTableWindow::StartSpin(SpinSource source) {
    if (mWheel->IsTurning()) return;
    mSlot = GetTurnTable().PickSlot();
    const TurnTableSlot& slot = *TurnTableManager::FindSlot(mSlot);
    GetTurnTable().BookSpin(source);
    PaidSpin::Begin(slot.PrizeType, slot.Count);
    mWheel->Spin(mSlot, {this, &TurnTableWindow::OnSpinFinished});
    for (Object* button : mButtonClose) button->SetActive(false);
    RefreshButtons();
}

// The spin is paid, so its prize also comes when the window was hidden meanwhile.
void TurnTableWindow::OnSpinFinished() {
    GameLog::Log("the wheel has stopped at slot {}", mSlot);
    GetTurnTable().GrantSlot(mSlot);
    PaidSpin::End();
    for (Object* button : mButtonClose) BounceIn(button);
    if (!GetObject().IsShown()) return;
    RefreshButtons();
    ShowReward(TurnTableManager::FindSlot(mSlot)->ToReward());
}

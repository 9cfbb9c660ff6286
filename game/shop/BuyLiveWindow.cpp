#include "game/shop/BuyLiveWindow.h"

#include "game/app/CommonHelper.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/store/Commodities.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/VideoReadyCache.h"
#include "game/shop/OpenShop.h"
#include "game/shop/packs/CommodityManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(BuyLiveWindow);

static constexpr const char* AdsName = "addlife";
static constexpr int refillPrice = 100, refillLives = 5;

void BuyLiveWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
    mTextPrice->text = std::to_string(refillPrice);
    PlayerDataManager::GetInstance().onBought.Add({this, [this] {
                                                       if (GetObject().IsShown()) UpdateLives();
                                                   }});
    OnClick(mButtonContinue, {this, &BuyLiveWindow::Close});
    OnClick(mButtonAds, {this, &BuyLiveWindow::OnAdsClicked});
    OnClick(mButtonReFill, {this, &BuyLiveWindow::OnRefillClicked});
    OnClick(mButtonBuyLive, {this, [] { GameInterfaceManager::GetInstance().BuyCommodity(Commodities::LifePack); }});
}

void BuyLiveWindow::OnShown() {
    Dialog::OnShown();
    NativeBridge::SetAdjustEvent("lives_shown");
    VideoReadyCache::GetInstance().CheckVideoReady(AdsName);
    mText_Cash->text = CommodityManager::GetInstance().GetPriceText(Commodities::LifePack);
    KeepUpdating();
}

Routine BuyLiveWindow::KeepUpdating() {
    while (true) {
        UpdateLives();
        co_await Seconds(1);
    }
}

void BuyLiveWindow::UpdateLives() {
    const PlayerDataManager& players = PlayerDataManager::GetInstance();
    const int lives = players.GetPlayerData().Live;
    const bool isUnlimited = players.HasInfiniteLives(), isFull = lives >= PlayerDataManager::MaxLive;
    const std::int64_t unlimited = players.GetInfiniteLifeEndTime() - DateTime::Now();
    const std::int64_t waited = DateTime::Now() - players.GetLiveRestoreTime();
    mTextLive->text = isUnlimited ? "~" : std::to_string(lives);
    mTextTime_2->text = isUnlimited && !players.HasLivesForEver() ? CommonHelper::FormatRest(unlimited, true) : "";
    mNextLive->SetActive(!isUnlimited && !isFull);
    mTextTime->text =
        isUnlimited || isFull ? "" : CommonHelper::FormatTime(PlayerDataManager::LiveRestoreTime - int(waited));
    mLiveIsFull->SetActive(!isUnlimited && isFull);
    ShowOffers(!isUnlimited && !isFull);
}

void BuyLiveWindow::ShowOffers(bool areShown) {
    const bool hasVideo = areShown && VideoReadyCache::GetInstance().GetCachedVideoReady(AdsName);
    if (hasVideo) NativeBridge::SetAdjustEvent("lives_video_offered");
    mOffers->SetActive(areShown);
    mItem_0->SetActive(hasVideo);
    mButtonContinue->SetActive(!areShown);
    mUI->SetSize({640, areShown ? 800.f : 560.f});
}

void BuyLiveWindow::OnAdsClicked() {
    NativeBridge::SetAdjustEvent("lives_video_clicked");
    GameInterfaceManager::GetInstance().PlayVideo(VideoRewardKind::watchAdsToAddLive, AdsName);
}

void BuyLiveWindow::OnAdRewarded() {
    NativeBridge::SetAdjustEvent("lives_video_rewarded");
    PlayerDataManager::GetInstance().BuyLives(0, 1);
    if (sInstance && sInstance->GetObject().IsShown()) sInstance->ShowArrival("qv_sound_StarArrival");
    else ShowRewards(ListPrize({.Lives = 1}));
}

void BuyLiveWindow::ShowArrival(const char* sound) {
    UpdateLives();
    GetObject().Renew(); // the way on may have come under the finger
    if (!mShake.IsRunning()) mShake = ShakeScale(mHeart, {0.25f, 0.25f}, 0.4f);
    AudioManager::PlaySound(sound);
}

void BuyLiveWindow::OnRefillClicked() {
    NativeBridge::SetAdjustEvent("lives_refill_clicked");
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    if (players.GetPlayerData().Gold < refillPrice) return OpenShop("L0");
    NativeBridge::SetAdjustEvent("lives_refilled");
    players.BuyLives(refillPrice, refillLives);
    mCoins->CountFrom(players.GetPlayerData().Gold + refillPrice);
    ShowArrival("sound_coins_paid");
}

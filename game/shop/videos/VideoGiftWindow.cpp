#include "game/shop/videos/VideoGiftWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/rewards/ShowRewards.h"
#include "game/shop/videos/VideoCounter.h"

COMPONENT(VideoGiftWindow);

static VideoRewardKind GetKind(std::string_view placement) {
    if (placement == "returnmain") return VideoRewardKind::giftBox_Lv;
    if (placement == "gameover") return VideoRewardKind::giftBoxInGame_Coin;
    return placement == "tryagain" ? VideoRewardKind::fail_3_ads : VideoRewardKind::freeCoin_LvUI;
}

void VideoGiftWindow::OnCreated() {
    Dialog::OnCreated();
    OnClick(mButtonGet, {this, &VideoGiftWindow::OnGetClicked});
    for (Object* button : mButtonClose) OnClick(button, {this, &VideoGiftWindow::OnCloseClicked});
}

void VideoGiftWindow::OnShown() {
    Dialog::OnShown();
    const bool isForBooster = *mPlacement == "tryagain";
    if (!mPlacement->empty()) NativeBridge::SetAdjustEvent(*mEvent + "_shown");
    if (isForBooster) NativeBridge::SetAdjustEvent(*mEvent + "_offered");
    mText_1->Show(isForBooster ? "{FreeBoosterDesc}" : "{WatchVideoGetCoin}", "55", std::to_string(VideoCoins));
}

void VideoGiftWindow::SetCallbacks(Callback<> rewarded, Callback<> closed) {
    mRewarded = std::move(rewarded);
    SetOnClosed(std::move(closed));
}

void VideoGiftWindow::OnGetClicked() {
    NativeBridge::SetAdjustEvent(*mEvent + "_clicked");
    if (mPlacement->empty()) GetObject().SetActive(false); // its coins are paid and shown without it
    GameInterfaceManager::GetInstance().PlayVideo(GetKind(*mPlacement), *mPlacement);
}

// A player who refuses the video between a level and its result gets another advert in its place, unless he has just
// seen one.
void VideoGiftWindow::OnCloseClicked() {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    if (IsAfterLevel() && !players.blShowAdGameOver) {
        players.blShowGifDlgInGame = true;
        NativeBridge::ShowInterstitialOnSuccess();
    }
    Close();
}

void VideoGiftWindow::OnAdRewarded() {
    if (IsAfterLevel()) {
        NativeBridge::SetAdjustEvent(*mEvent + "_rewarded");
        PlayerDataManager& players = PlayerDataManager::GetInstance();
        if (!players.blShowAdGameOver) players.blShowGifDlgInGame = true;
    }
    GetObject().SetActive(false);
    const Callback<> closed = std::exchange(mOnClosed, {});
    if (const Callback<> rewarded = std::exchange(mRewarded, {})) rewarded();
    else ShowReward(GetVideoReward(), closed);
}

VideoGiftWindow* VideoGiftWindow::Find(const std::string& name) {
    Object* const window = PanelHelper::FindShown(name);
    return window ? window->Get<VideoGiftWindow>() : nullptr;
}

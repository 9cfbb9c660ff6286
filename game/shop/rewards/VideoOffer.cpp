#include "game/shop/rewards/VideoOffer.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/WindowMotion.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/shop/rewards/ShowRewards.h"

COMPONENT(VideoOffer);

void VideoOffer::OnCreated() {
    OnClick(mButtonAds, {this, &VideoOffer::OnVideoClicked});
    OnClick(mButtonNoThanks, {this, [this] { std::exchange(mRefused, {})(); }});
}

bool VideoOffer::Show(const std::vector<RewardItem>& rewards, VideoRewardKind kind, Callback<> refused,
                      float patience) {
    if (!NativeBridge::IsRewardedVideoReady(*mPlacement)) return false;
    if (!mMilestone->empty()) NativeBridge::SetAdjustEvent(*mMilestone + "_offered");
    mKind = kind;
    mRefused = std::move(refused);
    mCoins = 0;
    for (const RewardItem& reward : rewards)
        if (reward.PrizeType == PrizeType::gold) mCoins += reward.Count;
    GetObject().SetActive(true);
    const bool hasThirdRow = rewards.size() > 6; // it would lie below the button
    mCells->GetObject().position.y = hasThirdRow ? 164 : 70;
    mCells->Show(rewards);
    ShowButtons(patience);
    return true;
}

Routine VideoOffer::ShowButtons(float patience) {
    const float untilAllAppeared = mCells->GetSeconds();
    co_await Seconds(untilAllAppeared);
    CommonHelper::PopIn(mButtonAds);
    co_await Seconds(patience);
    CommonHelper::PopIn(mButtonNoThanks);
}

void VideoOffer::OnHidden() {
    mButtonAds->SetActive(false);
    mButtonNoThanks->SetActive(false);
    GetObject().SetActive(false); // the window opens without it
}

void VideoOffer::OnVideoClicked() {
    if (!mMilestone->empty()) NativeBridge::SetAdjustEvent(*mMilestone + "_clicked");
    GameInterfaceManager::GetInstance().PlayVideo(mKind, *mPlacement);
}

void VideoOffer::FlyCoins(const Callback<>& landed) const {
    if (mCoins > 0) ::FlyCoins(mCells->GetObject().ToCanvas(), mCoins / 5, landed);
    else landed();
}

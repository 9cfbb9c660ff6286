#include "game/shop/rewards/RewardPopup.h"

#include "engine/scene/Tween.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/shop/rewards/ShowRewards.h"

void RewardPopup::OnCreated() {
    PointerListener& listener = PointerListener::Get(mBG, false);
    listener.mClickSound = true;
    listener.onClick = {this, [this] {
                            if (std::exchange(mTakesTap, false)) OnTapped();
                        }};
}

void RewardPopup::OnShown() {
    mGround->alpha = 0;
    FadeTo(mGround, 1, 0.2f);
}

void RewardPopup::OnHidden() {
    mTakesTap = false;
    mTapToContinue->SetActive(false);
}

void RewardPopup::Begin(float labelDelay) {
    StopRoutines(); // also one that would hide what is shown anew
    mTakesTap = true;
    GetObject().Renew();
    AudioManager::PlaySound("sound_prize");
    mTapToContinue->SetActive(false);
    ShowTapLabelAfter(labelDelay);
}

Routine RewardPopup::ShowTapLabelAfter(float seconds) {
    co_await Seconds(seconds);
    mTapToContinue->SetActive(true);
}

void RewardPopup::Finish(bool coinsFly, int coins) {
    const Callback<> closed = std::exchange(mOnClosed, {}); // it may open this window again
    if (coinsFly) FlyCoins(mCoinStartPos->ToCanvas(), coins / 5, closed);
    else closed();
}

bool RewardPopup::IsCounterShown() { return PanelHelper::IsShown("MainWindow") || PanelHelper::IsShown("ShopWindow"); }

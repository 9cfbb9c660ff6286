#include "game/shop/rewards/MultiItemGetWindow.h"

#include "game/app/Named.h"
#include "game/app/windows/PanelHelper.h"

#include <algorithm>

COMPONENT(MultiItemGetWindow);
ENTER(MultiItemGetWindow, Show);
ENTER(MultiItemGetWindow, SetTitle);

void MultiItemGetWindow::OnCreated() {
    RewardPopup::OnCreated();
    sInstance = this;
}

// Adds a reward to one of the same kind: two hammers and one are three.
static void AddReward(std::vector<RewardItem>& rewards, const RewardItem& more) {
    const auto isNumber = [](const RewardItem& reward) { return reward.CountText == std::to_string(reward.Count); };
    const auto same = std::ranges::find(rewards, more.PrizeType, &RewardItem::PrizeType);
    if (same == rewards.end() || !isNumber(*same) || !isNumber(more)) return rewards.push_back(more);
    same->Count += more.Count;
    same->CountText = std::to_string(same->Count);
}

void MultiItemGetWindow::Show(const std::vector<RewardItem>& rewards, const Callback<>& closed) {
    if (IsBusy()) {
        for (const RewardItem& reward : rewards) AddReward(mRewards, reward);
        SetOnClosed({this, [first = mOnClosed, closed] {
                         first();
                         closed();
                     }});
    } else {
        mRewards = rewards;
        SetOnClosed(closed);
    }
    mCoins = 0;
    for (const RewardItem& reward : mRewards)
        if (reward.PrizeType == PrizeType::gold) mCoins += reward.Count;
    SetTitle("{AllYours}");
    mCells->Show(mRewards);
    Begin(mCells->GetSeconds());
}

// The callback is called at once, so that what it opens is there when this window goes.
void MultiItemGetWindow::OnTapped() {
    HideNextTick();
    Finish(CanFlyCoins() && mCoins > 0, mCoins);
}

Routine MultiItemGetWindow::HideNextTick() {
    co_await NextTick;
    GetObject().SetActive(false);
}

// Some windows that cover the home screen keep its counter out of sight.
bool MultiItemGetWindow::CanFlyCoins() {
    static constexpr const char* covers[] = {"FatherDayCopyWindow", "PinTuWindow"};
    return std::ranges::none_of(covers, PanelHelper::IsShown) && IsCounterShown();
}

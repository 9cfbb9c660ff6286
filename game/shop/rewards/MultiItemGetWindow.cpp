#include "game/shop/rewards/MultiItemGetWindow.h"

#include "game/app/windows/PanelHelper.h"

#include <algorithm>

COMPONENT(MultiItemGetWindow);

void MultiItemGetWindow::Show(const std::vector<RewardItem>& rewards, const Callback<>& closed) {
    if (IsBusy()) {
        mRewards.insert(mRewards.end(), rewards.begin(), rewards.end());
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

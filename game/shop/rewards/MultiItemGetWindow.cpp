// What is shown, and what follows.
#include "game/shop/rewards/MultiItemGetWindow.h"

#include "game/app/Named.h"
#include "game/app/PanelHelper.h"

#include <algorithm>

COMPONENT(MultiItemGetWindow);
ENTER(MultiItemGetWindow, Show);

void MultiItemGetWindow::OnCreated() {
    RewardPopup::OnCreated();
    sInstance = this;
}

void MultiItemGetWindow::Show(const std::vector<RewardItem>& rewards, Callback<> closed) {
    SetOnClosed(std::move(closed));
    mCoins = 0;
    for (const RewardItem& reward : rewards)
        if (reward.PrizeType == PrizeType::gold) mCoins += reward.Count;
    mCells->Show(rewards);
    Begin(mCells->GetSeconds());
}

// Its callback follows at once, so that what it opens is there when this one goes.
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
    static constexpr const char* covers[] = {"FatherDayCopyWindow", "PinTuWindow", "SnowmanActivityWindow"};
    return std::ranges::none_of(covers, PanelHelper::IsShown) && IsCounterShown();
}

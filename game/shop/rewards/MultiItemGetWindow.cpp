// Where its cells lie, and when they appear.
#include "game/shop/rewards/MultiItemGetWindow.h"

#include "game/app/Named.h"
#include "game/app/PanelHelper.h"

#include <algorithm>

static const ComponentType<MultiItemGetWindow> type("MultiItemGetWindow");
ENTER(MultiItemGetWindow, Show);

static constexpr float Interval = 0.1f; // between two rewards

void MultiItemGetWindow::OnCreated() {
    RewardPopup::OnCreated();
    sInstance = this;
}

void MultiItemGetWindow::Show(const std::vector<RewardItem>& rewards, Callback<> closed) {
    SetOnClosed(std::move(closed));
    mCoins = 0;
    for (const RewardItem& reward : rewards)
        if (reward.PrizeType == PrizeType::gold) mCoins += reward.Count;
    Begin(Interval * float(std::min(rewards.size(), mElementList.size())));
    ShowCells(rewards);
}

// In rows of at most three, as even as they get.
static Vec2 GetPlace(int index, int count) {
    const int rows = (count + 2) / 3;
    for (int row = 0;; ++row) {
        const int length = (count + rows - row - 1) / (rows - row);
        if (index < length)
            return Vec2{float(index) - float(length - 1) / 2, float(rows - 1) / 2 - float(row)} * Vec2{200, 216};
        index -= length;
        count -= length;
    }
}

void MultiItemGetWindow::ShowCells(const std::vector<RewardItem>& rewards) {
    const int count = int(std::min(rewards.size(), mElementList.size()));
    const float scale = count == 1 ? 1.5f : 1;
    mCells->scale = {scale, scale};
    for (int i = 0; i < int(mElementList.size()); ++i) {
        MultiItemGetElement& cell = *mElementList[std::size_t(i)];
        cell.GetObject().SetActive(i < count);
        if (i >= count) continue;
        cell.GetObject().position = GetPlace(i, count);
        cell.SetData(rewards[std::size_t(i)], Interval * float(i));
    }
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

void MultiItemGetWindow::OnHidden() {
    RewardPopup::OnHidden();
    for (const auto& cell : mElementList) cell->GetObject().SetActive(false);
}

// Two windows that cover the home screen keep its counter out of sight.
bool MultiItemGetWindow::CanFlyCoins() {
    return !PanelHelper::IsShown("FatherDayCopyWindow") && !PanelHelper::IsShown("PinTuExpandWindow") &&
           IsCounterShown();
}

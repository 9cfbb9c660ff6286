#include "game/shop/videos/FreeRewardWindow.h"

#include "game/app/Named.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/Prize.h"
#include "game/app/player/ShowRewards.h"

#include <fmt/format.h>

COMPONENT(FreeRewardWindow);
ENTER(FreeRewardWindow, OnAdRewarded);

static int GetClaimed() { return Ask<int>("FreeRewardManager.GetClaimedCount"); }
static int GetLockSeconds() { return Ask<int>("FreeRewardManager.GetLockSeconds"); }

void FreeRewardWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
}

void FreeRewardWindow::OnShown() {
    Dialog::OnShown();
    if (GetLockSeconds() < 0) NativeBridge::SetAdjustEvent(fmt::format("free_reward_{}_shown", GetClaimed() + 1));
    KeepUpdating();
}

Routine FreeRewardWindow::KeepUpdating() {
    while (true) {
        const int claimed = GetClaimed(), lockSeconds = GetLockSeconds();
        for (const auto& row : mElementList) row->UpdateState(claimed, lockSeconds);
        co_await Seconds(1);
    }
}

void FreeRewardWindow::OnAdRewarded() {
    GetObject().SetActive(false);
    const Callback<> closed = std::exchange(mOnClosed, {});
    const auto prize = Ask<Prize>("FreeRewardManager.ClaimNextReward");
    if (prize.IsEmpty()) closed();
    else ShowRewards(ListPrize(prize), closed);
}

#include "game/daily/gifts/FreeRewardWindow.h"

#include "game/app/native/NativeBridge.h"
#include "game/app/player/Prize.h"
#include "game/daily/gifts/FreeRewardManager.h"
#include "game/shop/rewards/ShowRewards.h"

#include <fmt/format.h>

COMPONENT(FreeRewardWindow);

static FreeRewardManager& GetGifts() { return FreeRewardManager::GetInstance(); }

void FreeRewardWindow::OnCreated() {
    Dialog::OnCreated();
    sInstance = this;
}

void FreeRewardWindow::OnShown() {
    Dialog::OnShown();
    if (GetGifts().GetLockSeconds() < 0)
        NativeBridge::SetAdjustEvent(fmt::format("free_reward_{}_shown", GetGifts().GetClaimedCount() + 1));
    KeepUpdating();
}

Routine FreeRewardWindow::KeepUpdating() {
    while (true) {
        const int claimed = GetGifts().GetClaimedCount(), lockSeconds = GetGifts().GetLockSeconds();
        for (const auto& row : mElementList) row->UpdateState(claimed, lockSeconds);
        co_await Seconds(1);
    }
}

void FreeRewardWindow::OnAdRewarded() {
    Callback<> closed;
    if (sInstance && sInstance->GetObject().IsShown()) {
        sInstance->GetObject().SetActive(false);
        closed = std::exchange(sInstance->mOnClosed, {});
    }
    const Prize prize = GetGifts().ClaimNextReward();
    if (prize.IsEmpty()) closed();
    else ShowRewards(ListPrize(prize), closed);
}

#include "game/daily/gifts/FreeRewardManager.h"

#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/VideoReadyCache.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include <fmt/format.h>

#include <iterator>

static constexpr Prize gifts[] = {{.HammerNum = 1}, {.Coins = 40, .HammerNum = 1}, {.Coins = 50, .HammerNum = 2}};
static constexpr int giftCount = int(std::size(gifts)), noneLeft = 1440;

// How long the next gift is locked after so many.
static int GetLockMinutes(int claimed) { return claimed <= 0 ? 0 : claimed == 1 ? 1 : claimed == 2 ? 5 : noneLeft; }

FreeRewardManager& FreeRewardManager::GetInstance() { return Only<FreeRewardManager>(); }

static bool HasFreeRewards() {
    return GetReachedLevel() >= GameConfigManager::GetInstance().GetUnlockLevels().FreeRewardLevel;
}

void FreeRewardManager::RollOverDay() {
    const DateTime now = DateTime::Now(), dayEnd = now.Date().AddDays(1).AddSeconds(9);
    EndBy(mEndTime, dayEnd);
    EndBy(mLockEndTime, now.AddSeconds(GetLockMinutes(mProgress) * 60));
    if (!HasFreeRewards() || now < mEndTime) return;
    mProgress = 0;
    mPopCount = 0;
    mEndTime = dayEnd;
    mLockEndTime = now;
}

bool FreeRewardManager::IsOffered() const {
    return HasFreeRewards() && mProgress < giftCount && !FeatureAndStrategyManager::IsActive(StrategyId::no_ads_reward);
}

int FreeRewardManager::GetRemainingSeconds() const {
    const DateTime now = DateTime::Now();
    return IsOffered() && now < mEndTime ? int(mEndTime.Get() - now) : -1;
}

int FreeRewardManager::GetLockSeconds() const {
    if (!HasFreeRewards() || mProgress >= giftCount) return noneLeft;
    const DateTime now = DateTime::Now();
    return now < mLockEndTime ? int(mLockEndTime.Get() - now) : -1;
}

bool FreeRewardManager::CanAutoPop() const {
    return IsOffered() && mPopCount <= 0 && DateTime::Now() >= mLockEndTime &&
           VideoReadyCache::GetInstance().CheckVideoReady("freerewards");
}

Prize FreeRewardManager::GetPrize(int gift) { return gift < giftCount ? gifts[gift] : Prize(); }

Prize FreeRewardManager::ClaimNextReward() {
    const Prize prize = GetPrize(mProgress);
    mProgress += 1;
    mLockEndTime = DateTime::Now().AddSeconds(GetLockMinutes(mProgress) * 60);
    if (mProgress <= giftCount) NativeBridge::SetAdjustEvent(fmt::format("free_reward_{}_claimed", mProgress.Get()));
    GrantPrize(prize);
    return prize;
}

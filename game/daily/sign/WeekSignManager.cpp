#include "game/daily/sign/WeekSignManager.h"

#include "game/app/GameLog.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/Lots.h"
#include "game/shop/PurchaseGrant.h"

#include <fmt/format.h>

static const Handler buyingPass(onMonthSignBought, [] { WeekSignManager::GetInstance().OnCashTrackBought(); });

Prize WeekSignPrize::GetSum() const {
    Prize sum = Goods;
    sum.Coins += BonusGold;
    return sum;
}

std::vector<RewardItem> WeekSignPrize::List() const {
    std::vector<RewardItem> lines = ListPrize(Goods, LifeTime::largestUnit);
    if (BonusGold > 0) lines.push_back({0, PrizeType::gold, BonusGold, IconNames::Coin, fmt::format("{}", BonusGold)});
    return lines;
}

WeekSignManager& WeekSignManager::GetInstance() { return Only<WeekSignManager>(); }

static DateTime GetWeekEnd() {
    const DateTime today = DateTime::Now().Date();
    const int daysToSunday = (7 - today.DayOfWeek()) % 7;
    return today.AddDays(daysToSunday + 1).AddSeconds(-1);
}

void WeekSignManager::CheckExpiry() {
    EndBy(mEndTime, DateTime::Now().AddDays(7));
    if (mIsValid && IsWeekOver() && !HasUnclaimedPrize()) mIsValid = false;
}

// Who bought the pass before its first week keeps it.
void WeekSignManager::TryOpen() {
    if (mIsValid) return;
    mIsValid = true;
    mEndTime = GetWeekEnd();
    GameLog::Log("the week pass ends at {}", mEndTime.Get().ToString());
    mFree.claimed = {};
    mPaid.claimed = {};
    mHasBuy = mHasBuy && mSignProgress == 0;
    mSignProgress = 0;
    Store::Get().SetInt("qv_KeyFirstActivation_WeekSignManager", 1); // the player has had a week
}

void WeekSignManager::SignToday() {
    if (!mIsValid || IsWeekOver()) return;
    if (DateTime::Now() < mLastSignTime) GameLog::Log("the clock was set back, so no day is signed");
    if (!BeginsLaterDay(mLastSignTime)) return;
    mSignProgress += 1;
    mOpenCount = 0;
}

int WeekSignManager::GetRemainingSeconds() const {
    return mIsValid && !IsWeekOver() ? int(mEndTime.Get() - DateTime::Now()) : -1;
}

void WeekSignManager::AddOpenCount() {
    mOpenCount += 1;
    if (mOpenCount == 1) NativeBridge::SetAdjustEvent("week_pass_seen");
}

void WeekSignManager::OnCashTrackBought() {
    mHasBuy = true;
    if (mSignProgress > 0) NativeBridge::SetAdjustEvent(fmt::format("week_pass_bought_{}", mSignProgress.Get()));
}

bool WeekSignManager::IsClaimed(const Track& track, int day) const {
    const std::vector<int> claimed = track.claimed;
    return day < int(claimed.size()) && claimed[std::size_t(day)] != 0;
}

bool WeekSignManager::CanClaim(const Track& track, int day) const {
    return mIsValid && day >= 0 && day < DayCount && day < mSignProgress && (mHasBuy || !track.isPaid) &&
           !IsClaimed(track, day);
}

bool WeekSignManager::HasUnclaimedPrize() const {
    for (int day = 0; day < DayCount; ++day)
        if (CanClaim(mFree, day) || CanClaim(mPaid, day)) return true;
    return false;
}

WeekSignPrize WeekSignManager::Claim(Track& track, int day) {
    if (!CanClaim(track, day)) return {};
    std::vector<int> claimed = track.claimed;
    claimed.resize(DayCount);
    claimed[std::size_t(day)] = 1;
    track.claimed = claimed;
    const WeekSignPrize& prize = track.prizes[day];
    GrantPrize(prize.GetSum(), track.isPaid ? LifeCap::five : GetPlatformLifeCap());
    return prize;
}

std::vector<RewardItem> WeekSignManager::ClaimRewards() {
    Prize all;
    for (int day = 0; day < DayCount; ++day) all += ClaimFree(day).GetSum();
    for (int day = 0; day < DayCount; ++day) all += ClaimCash(day).GetSum();
    return ListPrize(all, LifeTime::largestUnit);
}

#include "game/events/collect/pumpkins/HallowCollectManager.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

EVENT(HallowCollectManager);

HallowCollectManager& HallowCollectManager::GetInstance() {
    static HallowCollectManager manager;
    return manager;
}

HallowCollectManager::HallowCollectManager()
    : DatedEvent({.name = "HallowCollectManager", .prefix = "pimMap", .end = EventRow::End::passed}) {}

void HallowCollectManager::Init() {
    mHasPopped = false;
    SyncShownProgress();
    DatedEvent::Init();
}

void HallowCollectManager::MarkPopped() {
    mHasPopped = true;
    mPopCount += 1;
}

// The event comes once a year, so it stays closed for who has claimed something this year. A prize counts for the year
// in which its event began, even if it is claimed later.
bool HallowCollectManager::MayOpen() const {
    return !mClaimedYears.Contains(std::to_string(DateTime::Now().ToParts().year));
}

void HallowCollectManager::OnOpened(const EventPeriod&) {
    mIsShort = GetReachedLevel() >= 100;
    Restart();
}

void HallowCollectManager::Restart() {
    mProgress = 0;
    mClaimed = 0;
    SyncShownProgress();
}

int HallowCollectManager::GetStageTarget(int stage) const {
    static constexpr int targets[2][StageCount] = {{10, 30, 60, 100}, {10, 20, 30, 50}};
    return targets[mIsShort][stage];
}

const Prize& HallowCollectManager::GetStagePrize(int stage) {
    static constexpr Prize prizes[StageCount] = {{.Coins = 100, .RandomPosRocket = 1, .RandomPosBomb = 1},
                                                 {.Coins = 200, .RandomPosRocket = 1, .RandomPosBomb = 1},
                                                 {.Coins = 500, .RandomPosRocket = 1, .RandomPosBomb = 1},
                                                 {.Coins = 1000, .RandomPosBomb = 1, .HammerNum = 1}};
    return prizes[stage];
}

bool HallowCollectManager::CanClaimStagePrize() const {
    const int next = mClaimed;
    return IsUnlocked() && IsValid() && next >= 0 && next < StageCount && mProgress >= GetStageTarget(next);
}

Prize HallowCollectManager::ClaimStagePrize() {
    if (!CanClaimStagePrize()) return {};
    const Prize& prize = GetStagePrize(mClaimed);
    GrantPrize(prize);
    mClaimed += 1;
    NativeBridge::SetAdjustEvent(fmt::format("pumpkins_prize_{}", mClaimed.Get()));
    const std::string year = std::to_string(GetEndTime().ToParts().year);
    if (!mClaimedYears.Contains(year)) mClaimedYears.Add(year);
    if (mClaimed == StageCount) {
        Close();
        Restart();
    } else CheckExpiry();
    return prize;
}

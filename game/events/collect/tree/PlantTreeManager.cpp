#include "game/events/collect/tree/PlantTreeManager.h"

#include "game/app/player/Prize.h"

#include <algorithm>

EVENT(PlantTreeManager);

PlantTreeManager& PlantTreeManager::GetInstance() {
    static PlantTreeManager manager;
    return manager;
}

PlantTreeManager::PlantTreeManager()
    : DatedEvent({.name = "PlantTreeManager",
                  .prefix = "wq",
                  .periods = {Days("2021-03-06", "2021-03-28", "wq_PlantTree_2021_3_6")},
                  .end = EventRow::End::passed}) {}

void PlantTreeManager::OnOpened(const EventPeriod&) {
    for (Stored<int>* counter : {&mTreeProgress, &mLevelProgress, &mHasGrownUp, &mPrizeCount}) *counter = 0;
}

void PlantTreeManager::ResetDailyPopCount() {
    if (!IsUnlocked() || !IsValid() || IsPrizeTaken() || !BeginsNewDay(mPopCountResetTime)) return;
    for (Stored<int>* counter : {&mPopCount, &mLevelProgress, &mHasGrownUp}) *counter = 0;
}

bool PlantTreeManager::AddLevelWin() {
    if (IsValid()) mLevelProgress += 1;
    return false;
}

bool PlantTreeManager::CanWater() const {
    return IsUnlocked() && IsValid() && !IsWatered() && mLevelProgress >= WinsPerWatering;
}

void PlantTreeManager::Water() {
    if (!CanWater()) return;
    mHasGrownUp += 1;
    mTreeProgress = std::min(mTreeProgress + 1, TreeSteps);
}

int PlantTreeManager::GetPrizeCoins() const { return std::max(mTreeProgress * CoinsPerStep, 0); }

bool PlantTreeManager::CanClaimPrize() const {
    const bool isOver = DateTime::Now() > GetEndTime();
    return IsUnlocked() && IsValid() && !IsPrizeTaken() && mTreeProgress >= (isOver ? 1 : TreeSteps);
}

int PlantTreeManager::ClaimPrize() {
    if (!CanClaimPrize()) return 0;
    const int coins = GetPrizeCoins();
    GrantPrize({.Coins = coins});
    mPrizeCount += 1;
    CheckExpiry();
    return coins;
}

#include "game/events/collect/snowman/SnowmanManager.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/texts/LanguageManager.h"

#include <fmt/format.h>

#include <algorithm>

EVENT(SnowmanManager);

SnowmanManager& SnowmanManager::GetInstance() {
    static SnowmanManager manager;
    return manager;
}

SnowmanManager::SnowmanManager()
    : DatedEvent({.name = "SnowmanManager",
                  .periods = {Days("2020-12-21", "2021-01-03", "qv_Snowman_2020_12_21_To_1_3")},
                  .end = EventRow::End::passed}) {}

// His window pops up once on each day on which the game is started.
void SnowmanManager::Init() {
    SyncShownProgress();
    DatedEvent::Init();
    LanguageManager::GetInstance().CheckKeys({"SnowManDesc_2"});
    if (IsUnlocked() && IsGrowing() && BeginsNewDay(mLastPopResetTime)) mPopCount = 0;
}

void SnowmanManager::OnOpened(const EventPeriod&) {
    mStage = 0;
    mProgress = 0;
    SyncShownProgress();
    NativeBridge::SetAdjustEvent("snowman_opened");
}

bool SnowmanManager::AddLevelWin() {
    if (IsGrowing()) mProgress += 1;
    return false;
}

void SnowmanManager::SetStageProgress(int count) {
    mProgress = count;
    SyncShownProgress();
}

int SnowmanManager::GetStageTarget() const {
    static constexpr int targets[2][StageCount] = {{3, 5, 10, 15, 20, 25, 25, 30, 30, 35},
                                                   {3, 5, 8, 10, 10, 10, 10, 15, 15, 15}};
    const bool hasComeFar = GetReachedLevel() >= 1100;
    const int stage = mStage;
    return targets[hasComeFar][stage >= 0 && stage < StageCount ? stage : StageCount - 1];
}

const Prize& SnowmanManager::GetStagePrize(int stage) {
    static constexpr Prize prizes[StageCount] = {
        // coins, three boosters, three tools, minutes of unlimited lives
        {15, 0, 0, 0, 0, 0, 0, 30}, {25, 1, 0, 0, 0, 0, 0, 0},   {50, 0, 1, 0, 0, 0, 0, 0},
        {75, 0, 0, 1, 0, 0, 0, 0},  {100, 0, 0, 0, 0, 0, 0, 30}, {125, 1, 0, 1, 0, 0, 0, 0},
        {125, 0, 1, 1, 0, 0, 0, 0}, {150, 0, 0, 0, 0, 0, 0, 30}, {150, 2, 0, 2, 0, 0, 0, 0},
        {200, 0, 2, 2, 0, 0, 0, 0},
    };
    return prizes[std::clamp(stage, 0, StageCount - 1)];
}

bool SnowmanManager::CanClaimStagePrize() const {
    return IsUnlocked() && IsGrowing() && mStage >= 0 && mProgress >= GetStageTarget();
}

Prize SnowmanManager::ClaimStagePrize() {
    if (!CanClaimStagePrize()) return {};
    const Prize& prize = GetStagePrize(mStage);
    GrantPrize(prize);
    mProgress = mProgress - GetStageTarget();
    mStage += 1;
    SyncShownProgress();
    CheckExpiry();
    NativeBridge::SetAdjustEvent(fmt::format("snowman_stage_{}", mStage.Get()));
    return prize;
}

bool SnowmanManager::IsSnowSeason() {
    const DateTime now = DateTime::Now();
    const EventPeriod season = Days("2020-12-11", "2021-01-03", "");
    return season.begin < now && now < season.end;
}

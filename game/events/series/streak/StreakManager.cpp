#include "game/events/series/streak/StreakManager.h"

#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

static StreakManager streakManagers[] = {
    StreakManager({.name = "SeriesPushLvManager",
                   .periods = EachDay("2020-10-26", "2020-11-08", "qv_SeriesPushLv"),
                   .openedSuffix = "_20200918",
                   .end = EventRow::End::passed}),
    StreakManager({.name = "ThanksgivingSeriesManager",
                   .periods = EachDay("2020-11-16", "2020-11-29", "qv_SeriesPushLv"),
                   .openedSuffix = "_20201026",
                   .end = EventRow::End::passed}),
};
static DatedEvent streakNotices[] = {
    DatedEvent({.name = "SeriesPushLvNoticeManager",
                .periods = {Days("2020-10-19", "2020-10-25", "qv_SeriesPushLvNotice_ID_2020_10_19_to_10_25")},
                .openedWord = "OpenRecord"}),
    DatedEvent({.name = "ThanksgivingSeriesNoticeManager",
                .periods = {Days("2020-11-09", "2020-11-15", "qv_SeriesPushLvNotice_ID_2020_11_9_to_11_15")},
                .openedWord = "OpenRecord"}),
};

bool StreakManager::AddLevelWin() {
    if (!IsValid()) return false;
    mProgress += 1;
    if (mProgress <= Target) NativeBridge::SetAdjustEvent(fmt::format("series_streak_{}", mProgress.Get()));
    return false;
}

void StreakManager::OnLevelFailed() {
    if (mProgress < Target) mProgress = 0;
}

void StreakManager::BeginStreak() {
    mProgress = 0;
    mPrizeCount = 0;
}

bool StreakManager::HasPrizeWaiting() const {
    return IsUnlocked() && IsValid() && mPrizeCount <= 0 && mProgress >= Target;
}

Prize StreakManager::ClaimPrize() {
    if (!HasPrizeWaiting()) return {};
    GrantPrize(StreakPrize);
    mPrizeCount += 1;
    CheckExpiry(); // it may have waited for this claim alone
    return StreakPrize;
}

void StreakManager::AddPopCount() {
    DatedEvent::AddPopCount();
    if (mPopCount == 1) NativeBridge::SetAdjustEvent("series_streak_seen");
}

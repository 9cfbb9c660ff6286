// Fourteen days in autumn, and a week before them to tell of it.
#include "game/events/series/streak/SeriesPushLvManager.h"

#include "game/platform/NativeBridge.h"

#include <fmt/format.h>

static const EventEntry<SeriesPushLvManager> entry("SeriesPushLvManager");
ENTER(SeriesPushLvManager, AddLevelWin);
ENTER(SeriesPushLvManager, OnLevelFailed);
ENTER(SeriesPushLvManager, HasPrizeWaiting);
ENTER(SeriesPushLvManager, GetShownProgress);

static Announcement announcement({.name = "SeriesPushLvNoticeManager",
                                  .periods = {Days("2020-10-19", "2020-10-25",
                                                   "qv_SeriesPushLvNotice_ID_2020_10_19_to_10_25")},
                                  .openedWord = "OpenRecord"});

SeriesPushLvManager& SeriesPushLvManager::GetInstance() {
    static SeriesPushLvManager manager;
    return manager;
}

SeriesPushLvManager::SeriesPushLvManager()
    : DatedEvent({.name = "SeriesPushLvManager",
                  .periods = EachDay("2020-10-26", "2020-11-08", "qv_SeriesPushLv"),
                  .dates = "10.26~11.8",
                  .openedSuffix = "_20200918",
                  .end = EventRow::End::passed}) {}

void SeriesPushLvManager::Init() {
    SyncShownProgress();
    DatedEvent::Init();
}

void SeriesPushLvManager::AddLevelWin() {
    if (!IsValid()) return;
    mProgress += 1;
    if (mProgress <= Target) NativeBridge::SetAdjustEvent(fmt::format("series_streak_{}", mProgress.Get()));
}

void SeriesPushLvManager::OnLevelFailed() {
    if (mProgress >= Target) return;
    mProgress = 0;
    SyncShownProgress();
}

void SeriesPushLvManager::BeginStreak() {
    mProgress = 0;
    mPrizeCount = 0;
    SyncShownProgress();
}

bool SeriesPushLvManager::HasPrizeWaiting() const {
    return IsUnlocked() && IsValid() && mPrizeCount <= 0 && mProgress >= Target;
}

Prize SeriesPushLvManager::ClaimPrize() {
    if (!HasPrizeWaiting()) return {};
    GrantPrize(StreakPrize);
    mPrizeCount += 1;
    CheckExpiry(); // it may have waited for this claim alone
    return StreakPrize;
}

void SeriesPushLvManager::AddPopCount() {
    DatedEvent::AddPopCount();
    if (mPopCount == 1) NativeBridge::SetAdjustEvent("series_streak_seen");
}

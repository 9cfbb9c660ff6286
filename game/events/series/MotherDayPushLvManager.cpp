// Two weeks in autumn, and four days before them to tell of it.
#include "game/events/series/MotherDayPushLvManager.h"

#include "game/app/ProgressManager.h"

static const EventEntry<MotherDayPushLvManager> entry("MotherDayPushLvManager");
ENTER(MotherDayPushLvManager, CanClaimPrize);

static Announcement announcement({.name = "MotherDayPushLvNoticeManager",
                                  .periods = {Days("2020-10-19", "2020-10-22",
                                                   "qv_MotherDayPushLv_Notice_ID_2020_10_19_10_22")},
                                  .openedWord = "OpenRecord"});

static int GetCurrentLevel() { return ProgressManager::GetInstance().mCurrentLevel; }

const Prize* MotherDayPushLvManager::GetPrize(int step) {
    static constexpr Prize prizes[StepCount] = {
        // coins, three boosters, three tools, minutes of unlimited lives, lives
        {0, 0, 0, 0, 0, 0, 0, 60, 0}, {0, 1, 0, 0, 1, 0, 0, 0, 0}, {0, 1, 0, 0, 1, 1, 0, 0, 0},
        {0, 1, 0, 0, 1, 1, 0, 0, 5},  {0, 2, 2, 0, 1, 1, 0, 0, 5}, {0, 2, 2, 0, 2, 2, 2, 0, 0},
        {0, 2, 2, 0, 2, 2, 2, 0, 5},  {0, 2, 2, 2, 2, 2, 2, 0, 5}, {500, 2, 2, 2, 2, 2, 2, 0, 5},
    };
    return step >= 0 && step < StepCount ? &prizes[step] : nullptr;
}

MotherDayPushLvManager& MotherDayPushLvManager::GetInstance() {
    static MotherDayPushLvManager manager;
    return manager;
}

MotherDayPushLvManager::MotherDayPushLvManager()
    : DatedEvent({.name = "MotherDayPushLvManager",
                  .periods = {Days("2020-10-23", "2020-11-08", "qv_MotherDayPushLv_2020_10_23_to_11_8")},
                  .dates = "10.23~11.8",
                  .popsDaily = true,
                  .endsAtStart = false}) {}

void MotherDayPushLvManager::OnOpened(const EventPeriod&) {
    mPrizeCount = 0;
    mStartLevel = GetCurrentLevel();
}

int MotherDayPushLvManager::GetStartLevel() const { return mStartLevel < 0 ? GetCurrentLevel() : mStartLevel; }

bool MotherDayPushLvManager::CanClaimPrize() const {
    return IsUnlocked() && IsValid() && mPrizeCount < StepCount &&
           GetCurrentLevel() >= GetStartLevel() + GetStepOffset(mPrizeCount);
}

Prize MotherDayPushLvManager::ClaimPrize() {
    const Prize* const prize = GetPrize(mPrizeCount);
    if (!prize || !CanClaimPrize()) return {};
    GrantPrize(*prize);
    mPrizeCount += 1;
    return *prize;
}

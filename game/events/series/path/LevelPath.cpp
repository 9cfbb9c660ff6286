#include "game/events/series/path/LevelPath.h"

#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

#include <algorithm>

static LevelPath paths[] = {
    {{.name = "MotherDayPushLvManager",
      .periods = {Days("2020-10-23", "2020-11-08", "qv_MotherDayPushLv_2020_10_23_to_11_8")},
      .popsDaily = true,
      .endsAtStart = false},
     {.steps = {3, 9, 15, 21, 27, 33, 39, 45, 51},
      // coins, three boosters, three tools, minutes of unlimited lives, lives
      .prizes = {{0, 0, 0, 0, 0, 0, 0, 60, 0},
                 {0, 1, 0, 0, 1, 0, 0, 0, 0},
                 {0, 1, 0, 0, 1, 1, 0, 0, 0},
                 {0, 1, 0, 0, 1, 1, 0, 0, 5},
                 {0, 2, 2, 0, 1, 1, 0, 0, 5},
                 {0, 2, 2, 0, 2, 2, 2, 0, 0},
                 {0, 2, 2, 0, 2, 2, 2, 0, 5},
                 {0, 2, 2, 2, 2, 2, 2, 0, 5},
                 {500, 2, 2, 2, 2, 2, 2, 0, 5}},
      .places = 3}},
    {{.name = "EasterPushLvManager",
      .prefix = "pimMap",
      .periods = {Days("2021-03-29", "2021-04-11", "pimMap_EasterPushLv_2021_3_29_to_4_11")},
      .endsAtStart = false},
     {.steps = {25, 50, 100},
      .prizes = {{200, 1, 1, 1, 1, 1, 1, 180, 0}, {500, 2, 2, 2, 2, 2, 2, 1440, 0}, {1000, 5, 5, 5, 5, 5, 5, 2880, 0}},
      .laterSteps = {10, 20, 40},
      .endsBeforeTarget = true,
      .milestone = "easter_path"}},
};

static DatedEvent pathNotice({.name = "MotherDayPushLvNoticeManager",
                              .periods = {Days("2020-10-19", "2020-10-22",
                                               "qv_MotherDayPushLv_Notice_ID_2020_10_19_10_22")},
                              .openedWord = "OpenRecord"});

void LevelPath::Init() {
    mLevelAtStart = GetReachedLevel();
    DatedEvent::Init();
}

// Where the steps depend on how far the player was, they are kept, so that they don't change on the way.
void LevelPath::OnOpened(const EventPeriod&) {
    mPrizeCount = 0;
    mStartLevel = GetReachedLevel();
    if (mPath.laterSteps.empty()) return;
    const std::vector<int>& steps = GetReachedLevel() < 1400 ? mPath.steps : mPath.laterSteps;
    for (std::size_t i = 0; i < steps.size(); ++i) Stored<int>(Key(fmt::format("Step_{}", i + 1))) = steps[i];
}

int LevelPath::GetStep(int step) const {
    const int steps = mPath.steps[std::size_t(step)];
    return mPath.laterSteps.empty() ? steps : Stored<int>(Key(fmt::format("Step_{}", step + 1)), steps).Get();
}

int LevelPath::GetStartLevel() const { return mStartLevel < 0 ? mLevelAtStart : mStartLevel; }
int LevelPath::GetTarget(int step) const { return GetStartLevel() + GetStep(step); }

bool LevelPath::CanClaimStep(int step) const {
    return IsUnlocked() && IsValid() && step >= GetPrizeCount() && step < GetStepCount() &&
           GetReachedLevel() >= GetDueLevel(step);
}

float LevelPath::GetProgress() const {
    int from = GetStartLevel();
    if (GetReachedLevel() <= from) return 0;
    for (int step = 0; step < GetStepCount(); from = GetDueLevel(step++))
        if (GetReachedLevel() < GetDueLevel(step)) {
            const int way = GetDueLevel(step) - from, gone = GetReachedLevel() - from;
            const int places = mPath.places == 0 ? way : step == 0 ? 1 : mPath.places;
            return float(step) + float(gone * places / way) / float(places);
        }
    return float(GetStepCount());
}

Prize LevelPath::ClaimPrize() {
    if (!CanClaimPrize()) return {};
    const Prize prize = GetPrize(GetPrizeCount());
    GrantPrize(prize);
    mPrizeCount = GetPrizeCount() + 1;
    if (!mPath.milestone.empty())
        NativeBridge::SetAdjustEvent(fmt::format("{}_{}", mPath.milestone, mPrizeCount.Get()));
    return prize;
}

// Sets a task for each weekday: make rockets on Monday, save moves on Wednesday. New levels that are won bring it on,
// and each of its three steps pays coins. A step that was reached waits to be claimed, also past midnight.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/Prize.h"
#include "game/board/records/EveryDayTaskType.h"

#include <array>

struct EveryDayTask {
    static constexpr int StepCount = 3;
    static constexpr int Coins[StepCount] = {25, 50, 100};

    int DayOfWeek = 0; // Sunday is 0
    EveryDayTaskType TaskType = EveryDayTaskType::autoMax;
    std::array<int, StepCount> Targets{};
    const char *Picture = "", *TitleKey = "", *DescKey = "";

    int GetFinalTarget() const { return Targets.back(); }
};

class EveryDayActivityManager {
public:
    static EveryDayActivityManager& GetInstance();

    void Init();
    void CheckExpiry();   // when the map is entered, and after a claim
    void TryStartToday(); // after CheckExpiry

    const EveryDayTask* GetCurrentTask() const; // or none
    bool IsValid() const { return GetCurrentTask(); }
    int GetRemainingSeconds() const; // -1 without a task
    int GetProgress() const { return mCurrentProgress; }
    int GetFinalTarget() const;

    int GetClaimedCount() const { return mHasGetPrizeCount; }
    bool HasPrizeToClaim() const;
    int GetNextTarget() const; // the first that isn't reached yet, or 0
    Prize ClaimPrizes();       // for all steps that were reached

    // While a level runs, the board reports what was done. Only a first win counts.
    void ResetLevelCounters() { mLevelCount = 0; }
    void AddLevelCount(EveryDayTaskType type, int amount, int x, int y);
    int GetLevelCount() const; // what would be lost by leaving
    void CommitLevelCount();

    // What the home screen has shown so far; it grows when the gain has flown there.
    int GetShownProgress() const { return mShownProgress; }
    int GetProgressGain() const { return GetCurrentTask() ? mCurrentProgress - mShownProgress : 0; }
    void MarkProgressShown() { mShownProgress = mCurrentProgress; }

private:
    Stored<int> mCurrentID{"pimMap_KeyCurrentID_EveryDayActivityManager", -1};
    Stored<int> mCurrentProgress{"pimMap_KeyCurrentProgress_EveryDayActivityManager"};
    Stored<int> mHasGetPrizeCount{"pimMap_KeyHasGetPrizeCount_EveryDayActivityManager"};
    Stored<DateTime> mActivityEndTime{"pimMap_KeyActivityEndTime_EveryDayActivityManager"};
    int mShownProgress = 0;
    Stored<int> mLevelCount{"EveryDayActivityManager_LevelCount"}; // stored, as the game may end right after a win
};

// Gives three gifts a day for a video each, better from one to the next. A day of gifts ends some seconds after
// midnight.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/Prize.h"

class FreeRewardManager {
public:
    static FreeRewardManager& GetInstance();

    void Init() { RollOverDay(); }
    void RollOverDay(); // begins a new day when the old one has ended

    int GetClaimedCount() const { return mProgress; } // today
    int GetRemainingSeconds() const;                  // of the day; -1 while nothing is offered
    int GetLockSeconds() const; // until the next gift; -1 when it can be had, 1440 when there is none
    static Prize GetPrize(int gift);
    Prize ClaimNextReward();

    bool CanAutoPop() const; // once a day, and once after each start
    void AddPopCount() { ++mPopCount; }

private:
    bool IsOffered() const;

    Stored<DateTime> mEndTime{"pimMap_KeyEndTime_FreeRewardManager"};
    Stored<DateTime> mLockEndTime{"pimMap_KeyLockEndTime_FreeRewardManager"};
    Stored<int> mProgress{"pimMap_KeyProgress_FreeRewardManager"};
    int mPopCount = 0; // since the game started
};

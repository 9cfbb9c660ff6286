// Gives a prize for each day on which the player signs in: seven of them, again and again. Missed days break nothing.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/Prize.h"

#include <vector>

class SevenDayPrize {
public:
    static constexpr int DayCount = 7;
    static constexpr Prize Prizes[DayCount] = {{.Coins = 10},
                                               {.InfiniteLifeMinutes = 30},
                                               {.RandomPosRocket = 1},
                                               {.Coins = 50},
                                               {.RandomPosBall = 1},
                                               {.Coins = 100},
                                               {.Coins = 100, .InfiniteLifeMinutes = 30}};

    static SevenDayPrize& GetInstance();

    void Init();
    void AddMapEntryCount() { ++mMapEntryCount; }

    bool CanSignToday();               // begins the next seven days when it is time
    int GetTodayIndex() const;         // the day that comes next, or -1 when all are claimed
    Prize ClaimToday(int rate);        // 2 doubles it; empty when today's is claimed already
    const Prize& GetLastPrize() const; // the one that was claimed last

    // For each day 0, or the rate at which it was claimed.
    std::vector<int> GetClaimRates() const;
    int GetTotalSignCount() const { return mTotalSignCount; }

    int GetPopCount() const { return mPopCount; } // today
    void AddPopCount() { mPopCount += 1; }

private:
    Stored<int> mAppOpenCount{"pimMap_KeyAppOpenCount_SevenDayPrize"};
    Stored<int> mTotalSignCount{"pimMap_KeyTotalSignCount_SevenDayPrize"};
    Stored<std::vector<int>> mClaimRates{"pimMap_KeyPrizeRateStatus"};
    Stored<DateTime> mLastPrizeTime{"pimMap_KeyLastPrizeTime"};
    Stored<DateTime> mPopCountResetTime{"pimMap_KeyPopCountResetTime_SevenDayPrize"};
    Stored<int> mPopCount{"pimMap_KeyPopCount_SevenDayPrize"};
    int mMapEntryCount = 0; // since the game started
};

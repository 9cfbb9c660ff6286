// Remembers when the game was first started and how often since, and tells how long the player has been here.
#pragma once

#include "engine/base/DateTime.h"

class AppOpenCountManager {
public:
    static AppOpenCountManager& GetInstance();

    void Load();
    void ArriveOn(DateTime firstRun); // for developers: the player has been here since then

    DateTime GetFirstRunTime() const { return mFirstRunTime; }
    int GetOpenCount() const { return mOpenCount; } // this start included
    bool IsFirstOpen() const { return mOpenCount == 1; }

    // By the time since the first start
    bool IsFirstDay() const { return GetAge() <= DateTime::Day; }
    bool IsOnDays5To7() const { return IsBetweenDays(4, 7); }
    bool IsOnDay6() const { return IsBetweenDays(5, 6); }
    bool IsOnDay7() const { return IsBetweenDays(6, 7); }
    bool IsWithinFirstWeek() const { return GetAge() <= 7 * DateTime::Day; }

private:
    std::int64_t GetAge() const { return DateTime::Now() - mFirstRunTime; }
    bool IsBetweenDays(int from, int to) const {
        return GetAge() >= from * DateTime::Day && GetAge() < to * DateTime::Day;
    }

    DateTime mFirstRunTime;
    int mOpenCount = 0;
};

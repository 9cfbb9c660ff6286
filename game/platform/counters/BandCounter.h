// Adds something up for the outside statistics, and tells them once when the total comes into a new band.
#pragma once

#include "game/platform/counters/EventBands.h"

class BandCounter {
public:
    enum class Kind { Coins, Cash };
    enum class Period { Week, DaysFiveToSeven, Always };

    BandCounter(std::string name, const std::string& keyPrefix, Kind kind, Period period, Bands bands);

    void BeginWeek() const; // when the old one is over
    void Add(double amount) const;

private:
    void SendOnce(const std::string& event) const;

    const std::string mName, mTotalKey, mStartKey, mSentKey;
    const Kind mKind;
    const Period mPeriod;
    const Bands mBands;
};

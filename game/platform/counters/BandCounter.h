// Adds something up for the outside statistics, and tells them once when the total comes into a new band.
#pragma once

#include "game/app/Named.h"
#include "game/platform/counters/EventBands.h"

class BandCounter {
public:
    enum class Kind { Coins, Cash };
    enum class Period { Week, DaysFiveToSeven, Always };

    // Answers to NAME.Init and NAME.AddGold or NAME.AddCash.
    BandCounter(std::string name, const std::string& keyPrefix, Kind kind, Period period, Bands bands);

private:
    void Add(double amount);
    void CheckWindow();
    void SendOnce(const std::string& event) const;

    const std::string mName, mTotalKey, mStartKey, mSentKey;
    const Kind mKind;
    const Period mPeriod;
    const Bands mBands;
    const Entry mInit, mAdd;
};

// Counts adverts for the outside statistics. Once a day has passed, they are told how many there were.
#pragma once

#include "game/app/Named.h"
#include "game/platform/counters/EventBands.h"

class DayCounter {
public:
    // Answers to NAME.Init and NAME.AddCount.
    DayCounter(std::string name, const std::string& countKey, Bands bands);

private:
    void CheckWindow() const;
    void AddCount() const;

    const std::string mName, mCountKey, mStartKey;
    const Bands mBands;
    const Entry mInit, mAdd;
};

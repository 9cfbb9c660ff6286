// Counts adverts for the outside statistics. Once a day has passed, they are told how many there were.
#pragma once

#include "game/platform/counters/EventBands.h"

class DayCounter {
public:
    DayCounter(std::string name, const std::string& countKey, Bands bands);

    void BeginDay() const; // when the old one is over
    void Add() const;

private:
    const std::string mName, mCountKey, mStartKey;
    const Bands mBands;
};

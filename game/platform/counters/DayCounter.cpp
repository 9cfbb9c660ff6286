// A day ends only at the next start, or with the next advert after it.
#include "game/platform/counters/DayCounter.h"

#include "engine/device/Store.h"
#include "game/app/native/NativeBridge.h"

DayCounter::DayCounter(std::string name, const std::string& countKey, Bands bands)
    : mName(std::move(name)),
      mCountKey(countKey + mName),
      mStartKey("pimMap_KeyStartTime_" + mName),
      mBands(std::move(bands)) {}

void DayCounter::BeginDay() const {
    Store& store = Store::Get();
    const DateTime now = DateTime::Now();
    const auto start = store.GetDate(mStartKey);
    if (start && now - *start <= DateTime::Day) return;
    if (start)
        if (const std::string event = GetBandEvent(mName, mBands, store.GetInt(mCountKey)); !event.empty())
            NativeBridge::SetAdjustEvent(event);
    store.SetDate(mStartKey, now);
    store.SetInt(mCountKey, 0);
}

void DayCounter::Add() const {
    BeginDay();
    Store::Get().SetInt(mCountKey, Store::Get().GetInt(mCountKey) + 1);
}

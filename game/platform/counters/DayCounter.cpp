// A day ends only when something is counted after it.
#include "game/platform/counters/DayCounter.h"

#include "engine/device/Store.h"
#include "game/app/native/NativeBridge.h"

DayCounter::DayCounter(std::string name, const std::string& countKey, Bands bands)
    : mName(std::move(name)),
      mCountKey(countKey + mName),
      mStartKey("pimMap_KeyStartTime_" + mName),
      mBands(std::move(bands)),
      mInit(mName + ".Init", [this] { CheckWindow(); }),
      mAdd(mName + ".AddCount", [this] { AddCount(); }) {}

void DayCounter::CheckWindow() const {
    Store& store = Store::Get();
    const DateTime now = DateTime::Now();
    const auto start = store.GetDate(mStartKey);
    if (start && now - *start <= DateTime::Day) return;
    if (start)
        if (const std::string event = GetBandEvent(mName, mBands, store.GetInt(mCountKey)); !event.empty())
            NativeBridge::SetAdjustEvent(event);
    store.SetDate(mStartKey, now);
    store.SetInt(mCountKey, 0);
    store.Save();
}

void DayCounter::AddCount() const {
    CheckWindow();
    Store::Get().SetInt(mCountKey, Store::Get().GetInt(mCountKey) + 1);
    Store::Get().Save();
}

static const Bands each{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};

static const DayCounter dayCounters[] = {
    {"ChaPingNumManager", "pimMap_KeyChaPingNum_", {0, 1, 4, 6, 8, 11}},
    {"ChaPingStatisticsManager", "pimMap_KeyChaPingNum_", each},
    {"VideoStatisticsManager", "pimMap_KeyVideoNum_", each},
};

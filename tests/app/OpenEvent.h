// Lets a dated event run for a day, whatever the calendar says.
#pragma once

#include "engine/device/Store.h"
#include "game/app/DatedEvent.h"

inline void OpenEvent(const std::string& name, int seconds = DateTime::Day) {
    const std::string prefix = DatedEvent::Find(name)->GetRow().prefix;
    Store::Get().SetInt(prefix + "_KeyIsValid_" + name, 1);
    Store::Get().SetDate(prefix + "_KeyEndTime_" + name, DateTime::Now().AddSeconds(seconds));
}

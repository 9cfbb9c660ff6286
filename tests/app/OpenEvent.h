// Lets a dated event run until tomorrow, whatever the calendar and its unlock level say.
#pragma once

#include "engine/device/Store.h"
#include "game/app/DatedEvent.h"

inline void OpenEvent(const std::string& name) {
    const std::string prefix = DatedEvent::Find(name)->GetRow().prefix;
    Store::Get().SetInt(prefix + "_KeyIsValid_" + name, 1);
    Store::Get().SetDate(prefix + "_KeyEndTime_" + name, DateTime::Now().AddDays(1));
}

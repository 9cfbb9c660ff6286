// Once a phone's clock was a year ahead, tasks and offers that began meanwhile would last until then, and none would
// follow. So what lies further ahead than any of them lasts ends now. Only unlimited lives may last longer, which wait by
// themselves until the clock has reached their begin, and dated events, which know their periods.
#include "game/app/saving/WrongClock.h"

#include "engine/base/DateTime.h"
#include "engine/base/Log.h"
#include "engine/device/Store.h"
#include "game/app/DatedEvent.h"

static constexpr int longestDays = 31;

static bool MayLastLonger(const std::string& key) {
    static constexpr std::string_view end = "_KeyEndTime_";
    const std::size_t found = key.find(end);
    return key.find("LiveInfinite") != key.npos ||
           (found != key.npos && DatedEvent::Find(key.substr(found + end.size())));
}

void WrongClock::Correct() {
    Store& store = Store::Get();
    const DateTime now = DateTime::Now(), latest = now.AddDays(longestDays);
    for (const auto& [key, value] : Store::Values(store.GetAll())) {
        const std::string* const text = std::get_if<std::string>(&value);
        const auto date = text ? DateTime::Parse(*text) : std::nullopt;
        if (!date || date->ToString() != *text || *date <= latest || MayLastLonger(key)) continue;
        LogInfo("{} was {}, when the clock was wrong", key, *text);
        store.SetDate(key, now);
        store.Save();
    }
}

ENTER(WrongClock, Correct);

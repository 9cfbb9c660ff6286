// A phone's clock may have been a year ahead for a while. Tasks and offers that began then would last for that year,
// and no others would follow. So whatever ends later than any of them can last ends now.
//
// There are two exceptions. Unlimited lives may last longer, and wait by themselves until the clock has reached their
// begin; and so may an event, in its own time.
#include "game/app/saving/WrongClock.h"

#include "engine/base/DateTime.h"
#include "engine/base/Log.h"
#include "engine/device/Store.h"
#include "game/app/DatedEvent.h"

static constexpr int longestDays = 31;

static bool MayLastLonger(const std::string& key, DateTime end) {
    static constexpr std::string_view word = "_KeyEndTime_";
    const std::size_t found = key.find(word);
    const DatedEvent* const event = found == key.npos ? nullptr : DatedEvent::Find(key.substr(found + word.size()));
    const auto period = event ? event->FindPeriod(DateTime::Now()) : std::nullopt;
    return key.find("LiveInfinite") != key.npos || (period && period->end == end);
}

void WrongClock::Correct() {
    if (IsReset()) return;
    Store& store = Store::Get();
    const DateTime now = DateTime::Now(), latest = now.AddDays(longestDays);
    for (const auto& [key, value] : Store::Values(store.GetAll())) {
        const std::string* const text = std::get_if<std::string>(&value);
        const auto date = text ? DateTime::Parse(*text) : std::nullopt;
        if (!date || date->ToString() != *text || *date <= latest || MayLastLonger(key, *date)) continue;
        LogInfo("{} was {}, when the clock was wrong", key, *text);
        store.SetDate(key, now);
    }
}

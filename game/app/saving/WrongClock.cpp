// Once a phone's clock was a year ahead, tasks and offers that began meanwhile would last until then, and none would
// follow. So what lies further ahead than any of them lasts ends now. Only unlimited lives may last longer, and they
// wait by themselves until the clock has reached their begin.
#include "engine/DateTime.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "game/app/Named.h"

static constexpr int longestDays = 31;

static void Correct() {
    Store& store = Store::Get();
    const DateTime now = DateTime::Now(), latest = now.AddDays(longestDays);
    for (const auto& [key, value] : Store::Values(store.GetAll())) {
        const std::string* const text = std::get_if<std::string>(&value);
        const auto date = text ? DateTime::Parse(*text) : std::nullopt;
        if (!date || date->ToString() != *text || *date <= latest || key.find("LiveInfinite") != key.npos) continue;
        LogInfo("{} was {}, when the clock was wrong", key, *text);
        store.SetDate(key, now);
        store.Save();
    }
}

static const Entry entry("WrongClock.Correct", &Correct);

#include "game/events/seasons/Seasons.h"

#include "engine/picture/Pictures.h"
#include "game/app/Named.h"

#include <algorithm>
#include <list>

namespace {

struct SeasonDress {
    const char *name, *question;
    const char* dress; // what the names of its pictures begin with
    bool isOn = false;
};

// In the order of `Season`. When two are on, the upper one is seen.
SeasonDress seasons[] = {
    {"halloween", "ChristmasManager.IsHallowSkinActive", "witch"}, // the fox, and the windows around a level
    {"thanksgiving", "ThanksgivingManager.IsActive", "thanksgiving"},
    {"halloween", "HallowManager.IsActive", "halloween"}, // the map, the board's surroundings and the start
    {"christmas", "ChristmasManager.IsChristmasActive", "christmas"},
    {"spring", "SpringFestivalManager.IsActive", "spring"},
    {"easter", "EasterDayManager.IsActive", "easter"},
    {"anniversary", "AnniversaryManager.IsActive", "anniversary"},
};

struct Entries {
    std::list<Entry> all;
    Entries() {
        for (const SeasonDress& season : seasons) all.emplace_back(season.question, [&season] { return season.isOn; });
    }
};
const Entries entries;

ENTER(Seasons, DressUp);
const Entry forgetting("ChristmasManager.ClearCallback", [] { Seasons::onChanged.Clear(); });

} // namespace

bool Seasons::IsOn(Season season) { return seasons[int(season)].isOn; }

std::vector<std::string> Seasons::GetNames() {
    std::vector<std::string> names;
    for (const SeasonDress& season : seasons)
        if (std::ranges::find(names, season.name) == names.end()) names.emplace_back(season.name);
    return names;
}

void Seasons::TurnOn(const std::vector<Season>& on) {
    for (SeasonDress& season : seasons) season.isOn = std::ranges::count(on, Season(&season - seasons)) > 0;
}

void Seasons::Begin(std::string_view name) {
    for (SeasonDress& season : seasons) season.isOn = season.name == name;
    DressUp();
    onChanged();
}

void Seasons::DressUp() {
    std::vector<std::string> dresses;
    for (const SeasonDress& season : seasons)
        if (season.isOn) dresses.emplace_back(season.dress);
    Pictures::GetInstance().SetDresses(std::move(dresses));
}

#include "game/app/decor/Seasons.h"

#include "engine/picture/Pictures.h"

#include <algorithm>

namespace {

struct SeasonDress {
    const char* name;
    const char* dress; // what the names of its pictures begin with
    bool isOn = false;
};

// In the order of `Season`. When two are on, the upper one is seen.
SeasonDress seasons[] = {
    {"halloween", "witch"},                                       // the fox, and the windows around a level
    {"thanksgiving", "thanksgiving"}, {"halloween", "halloween"}, // the map, the board's surroundings and the start
    {"christmas", "christmas"},       {"spring", "spring"},       {"easter", "easter"}, {"anniversary", "anniversary"},
};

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

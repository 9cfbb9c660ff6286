// Which holidays dress the game up. All are off: a release for one of them turns it on here. Whoever has a festive look
// asks by name, as SeasonSwitch does.
#include "game/app/Named.h"

#include <list>

namespace {

struct Season {
    const char* name;
    bool isOn;
};

constexpr Season seasons[] = {
    {"ChristmasManager.IsChristmasActive", false},  // snow on the map
    {"ChristmasManager.IsHallowSkinActive", false}, // the fox as a witch
    {"ThanksgivingManager.IsActive", false},        // the fox as a pilgrim
    {"AnniversaryManager.IsActive", false},         // balloons on the map
    {"EasterDayManager.IsActive", false},           // the windows around a level
    {"HallowManager.IsActive", false},              // the numbers on the map
    {"SpringFestivalManager.IsActive", false},      // the first picture
};

struct Entries {
    std::list<Entry> all;
    Entries() {
        for (const auto& [name, isOn] : seasons) all.emplace_back(name, std::function([isOn = isOn] { return isOn; }));
    }
};
const Entries entries;

} // namespace

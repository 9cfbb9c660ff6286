// Dresses the game up for holidays. All are off: a release for one of them turns it on in Seasons.cpp.
//
// A season's pictures take the place of others: while it is Christmas, christmas_boot is shown for boot. What moves,
// such as snow, stands in a SeasonSwitch.
#pragma once

#include "engine/base/CallbackList.h"

#include <string>
#include <string_view>
#include <vector>

enum class Season { witches, thanksgiving, halloween, christmas, spring, easter, anniversary };

class Seasons {
public:
    static bool IsOn(Season season);
    static std::vector<std::string> GetNames();
    static void Begin(std::string_view name);          // ends all others; an unknown name ends them all
    static void TurnOn(const std::vector<Season>& on); // the same, but nobody is told
    static void DressUp();                             // called when the game starts

    static inline CallbackList<> onChanged; // until the scene changes
};

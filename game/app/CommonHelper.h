// Makes texts that many windows show, such as how long something lasts, and knows what stars a score is worth.
#pragma once

#include "game/app/player/PrizeType.h"

#include <algorithm>
#include <cstdint>
#include <string>

namespace CommonHelper {

// A countdown: "59:10", and from one hour on "05:59:10". With `showZeroHours`, it always has hours.
std::string FormatTime(int seconds, bool showZeroHours = false);

// How much time is left, with a countdown on the last day. It is the same in every language.
std::string FormatRest(std::int64_t seconds, bool isExact = false); // "2d13h", or "2d13h5m9s"
std::string FormatDays(std::int64_t seconds);                       // "6 days"

// Each star is earned with so much of the full score.
inline constexpr float StarParts[] = {0.32f, 0.71f, 0.99f};
constexpr int GetStarCount(float part) {
    return int(std::ranges::count_if(StarParts, [=](float needed) { return part >= needed; }));
}

const char* GetBoosterIconName(PrizeType type); // "" for what is no tool or booster
std::string GetRandomWinAdName();               // a placement for the video after a win

} // namespace CommonHelper

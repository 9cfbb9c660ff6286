// Makes texts that many windows show, such as how long something lasts, and knows what stars a score is worth.
#pragma once

#include "game/app/player/PrizeType.h"

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>

namespace CommonHelper {

// A countdown: "59:10", and from one hour on "05:59:10". With `showZeroHours`, it always has hours.
std::string FormatTime(int seconds, bool showZeroHours = false);

// How long something lasts, in the player's language: "2d 13h", "1H", "3 Tage". The key is that of a text of
// assets/texts/times.txt, which gives the form.
std::string FormatSpan(std::string_view key, std::int64_t seconds);

// The same for the unlimited lives of a pack, whose key ends with the unit. Half a day counts, too: "1.5d".
std::string FormatLives(std::string_view key, float hours);

// How much time is left: the same as FormatSpan, but a countdown on the last day.
std::string FormatRest(std::string_view key, std::int64_t seconds);
std::string FormatDays(std::int64_t seconds); // "6 days", in every language

// Each star is earned with so much of the full score.
inline constexpr float StarParts[] = {0.32f, 0.71f, 0.99f};
constexpr int GetStarCount(float part) {
    return int(std::ranges::count_if(StarParts, [=](float needed) { return part >= needed; }));
}

const char* GetBoosterIconName(PrizeType type); // "" for what is no tool or booster
std::string GetRandomWinAdName();               // a placement for the video after a win

} // namespace CommonHelper

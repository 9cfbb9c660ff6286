#include "game/app/CommonHelper.h"

#include "engine/base/DateTime.h"
#include "engine/base/Random.h"
#include "game/app/player/IconNames.h"

#include <fmt/format.h>

namespace CommonHelper {

std::string FormatTime(int seconds, bool showZeroHours) {
    if (seconds < 0) return "00:00";
    const int hours = seconds / 3600, minutes = seconds / 60 % 60;
    const std::string rest = fmt::format("{:02}:{:02}", minutes, seconds % 60);
    return hours > 0 || showZeroHours ? fmt::format("{:02}:{}", hours, rest) : rest;
}

std::string FormatRest(std::int64_t seconds, bool isExact) {
    if (seconds < DateTime::Day) return FormatTime(int(seconds));
    const std::string hours = fmt::format("{}d{}h", seconds / DateTime::Day, seconds / 3600 % 24);
    return isExact ? fmt::format("{}{}m{}s", hours, seconds / 60 % 60, seconds % 60) : hours;
}

std::string FormatDays(std::int64_t seconds) {
    return seconds < DateTime::Day ? FormatTime(int(seconds)) : fmt::format("{} days", seconds / DateTime::Day);
}

const char* GetBoosterIconName(PrizeType type) {
    switch (type) {
        case PrizeType::prop_hammer: return IconNames::Hammer;
        case PrizeType::prop_rocket_cross: return IconNames::CrossRocket;
        case PrizeType::prop_ferrisWheel: return IconNames::FerrisWheel;
        case PrizeType::prop_RandomPosRocket: return IconNames::Rocket;
        case PrizeType::prop_RandomPosBomb: return IconNames::Bomb;
        case PrizeType::prop_RandomPosBall: return IconNames::ColorBall;
        default: return "";
    }
}

std::string GetRandomWinAdName() { return fmt::format("AD_win{:02}", LookRandom().Range(1, 7)); }

} // namespace CommonHelper

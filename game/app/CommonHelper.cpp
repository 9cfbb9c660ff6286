// Times and names.
#include "game/app/CommonHelper.h"

#include "engine/Random.h"
#include "game/app/IconNames.h"

#include <fmt/format.h>

namespace CommonHelper {

std::string FormatTime(int seconds, bool showZeroHours) {
    if (seconds < 0) return "00:00";
    const int hours = seconds / 3600, minutes = seconds / 60 % 60;
    const std::string rest = fmt::format("{:02}:{:02}", minutes, seconds % 60);
    return hours > 0 || showZeroHours ? fmt::format("{:02}:{}", hours, rest) : rest;
}

std::string FormatDays(int days) { return std::to_string(days) + (days == 1 ? " {day}" : " {days}"); }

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

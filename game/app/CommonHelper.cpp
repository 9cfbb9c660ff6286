#include "game/app/CommonHelper.h"

#include "engine/base/DateTime.h"
#include "engine/base/Random.h"
#include "game/app/player/IconNames.h"
#include "game/app/widgets/Label.h"

#include <fmt/format.h>

namespace CommonHelper {

std::string FormatTime(int seconds, bool showZeroHours) {
    if (seconds < 0) return "00:00";
    const int hours = seconds / 3600, minutes = seconds / 60 % 60;
    const std::string rest = fmt::format("{:02}:{:02}", minutes, seconds % 60);
    return hours > 0 || showZeroHours ? fmt::format("{:02}:{}", hours, rest) : rest;
}

std::string FormatSpan(std::string_view key, std::int64_t seconds) {
    const std::int64_t minutes = seconds / 60, hours = minutes / 60, days = hours / 24;
    const std::string example = Localize(fmt::format("{{{}}}", key)).value_or("");
    return ReplaceNumbers(
        example, {{2, days}, {23, hours % 24}, {16, minutes % 60}, {46, seconds % 60}, {71, hours}, {4276, minutes}});
}

std::string FormatLives(std::string_view key, float hours) {
    const float count = key.ends_with("Days") ? hours / 24 : hours;
    const std::string whole = FormatSpan(key, std::int64_t(hours * 3600));
    return Replace(whole, std::to_string(int(count)), fmt::format("{:g}", count));
}

std::string FormatRest(std::string_view key, std::int64_t seconds) {
    return seconds < DateTime::Day ? FormatTime(int(seconds)) : FormatSpan(key, seconds);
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

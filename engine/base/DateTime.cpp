#include "engine/base/DateTime.h"

#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <ctime>
#include <regex>

using namespace std::chrono;

static constexpr sys_days firstDay = year{1} / January / 1;

static sys_days ToDay(DateTime moment) { return firstDay + days{moment.seconds / DateTime::Day}; }

static DateTime SystemNow() { return DateTime::FromUnix(std::time(nullptr)); }

struct Clock {
    std::int64_t ahead = 0;        // how far it is ahead of the system's, in seconds
    std::optional<DateTime> start; // set while it follows the ticks
    std::int64_t ticks = 0;        // since then
};

static Clock& GetClock() {
    static Clock clock;
    return clock;
}

DateTime DateTime::Now() {
    const Clock& clock = GetClock();
    return clock.start ? clock.start->AddSeconds(clock.ticks / 60) : SystemNow().AddSeconds(clock.ahead);
}

void DateTime::SetNow(DateTime now) {
    if (GetClock().start) FollowTicks(now);
    else GetClock().ahead = now - SystemNow();
}

void DateTime::FollowTicks(DateTime start) { GetClock() = {0, start, 0}; }

void DateTime::Tick() { ++GetClock().ticks; }

DateTime DateTime::From(const Parts& parts) {
    const sys_days day = year{parts.year} / parts.month / parts.day;
    return {(day - firstDay).count() * std::int64_t{Day} + parts.hour * 3600 + parts.minute * 60 + parts.second};
}

// In local time: whatever the zone and its summer time do, as the system's calendar has it.
DateTime DateTime::FromUnix(std::int64_t seconds) {
    const std::time_t moment = seconds;
    std::tm local{};
    localtime_r(&moment, &local);
    const int second = std::min(local.tm_sec, 59); // a leap second is the 60th
    return From({local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min, second});
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
    static const std::regex form(
        R"(\s*(\d{1,4})[-/.](\d\d?)[-/.](\d\d?)([T\s]\s*(\d\d?):(\d\d?)(:(\d\d?)(\.\d+)?)?)?\s*)");
    if (text.size() > 100) return {}; // std::regex takes stack for each letter
    std::cmatch found;
    if (!std::regex_match(text.data(), text.data() + text.size(), found, form)) return {};
    const auto number = [&](int group) { return found[group].matched ? std::stoi(found[group]) : 0; };
    const Parts parts{number(1), number(2), number(3), number(5), number(6), number(8)};
    const bool isDay = parts.year > 0 && year_month_day(year{parts.year} / parts.month / parts.day).ok();
    if (!isDay || parts.hour > 23 || parts.minute > 59 || parts.second > 59) return {};
    return From(parts);
}

DateTime::Parts DateTime::ToParts() const {
    const year_month_day day = ToDay(*this);
    const int second = int(seconds % Day);
    return {int(day.year()), int(unsigned(day.month())), int(unsigned(day.day())),
            second / 3600,   second / 60 % 60,           second % 60};
}

std::string DateTime::ToString() const {
    const Parts p = ToParts();
    return fmt::format("{:04}-{:02}-{:02} {:02}:{:02}:{:02}", p.year, p.month, p.day, p.hour, p.minute, p.second);
}

DateTime DateTime::Date() const { return {seconds - seconds % Day}; }

int DateTime::DayOfWeek() const { return int(weekday(ToDay(*this)).c_encoding()); }

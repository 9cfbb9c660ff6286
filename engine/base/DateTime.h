// A moment of local time in whole seconds, from the year 1 to 9999, and its one text form "yyyy-MM-dd HH:mm:ss".
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

struct DateTime {
    static constexpr int Day = 86400; // seconds

    std::int64_t seconds = 0; // since 0001-01-01 00:00:00

    struct Parts {
        int year = 1, month = 1, day = 1, hour = 0, minute = 0, second = 0;
    };

    // What the player's clock shows. A test or a developer may set it, backwards too; from there it goes on.
    static DateTime Now();
    static void SetNow(DateTime now);

    // From now on the clock moves only with the game's ticks: for tests, and for games that run faster than time.
    static void FollowTicks(DateTime start);
    static void Tick(); // called by the world

    static DateTime From(const Parts& parts);
    static DateTime FromUnix(std::int64_t seconds);              // the moment as local time
    static std::optional<DateTime> Parse(std::string_view text); // tolerant: short numbers, no time, blanks around

    Parts ToParts() const;
    std::string ToString() const;
    DateTime Date() const; // midnight of the same day
    int DayOfWeek() const; // Sunday is 0
    DateTime AddDays(int days) const { return {seconds + days * std::int64_t{Day}}; }
    DateTime AddSeconds(std::int64_t more) const { return {seconds + more}; }

    friend auto operator<=>(DateTime, DateTime) = default;
    friend std::int64_t operator-(DateTime a, DateTime b) { return a.seconds - b.seconds; }
};

// The calendar, its text form, and the clock.
#include "engine/base/DateTime.h"

#include <gtest/gtest.h>

TEST(DateTime, ReadsItsTextTolerantly) {
    const struct {
        const char *text, *read; // nothing when it can't be read
    } cases[] = {
        {"2026-01-02 03:04:05", "2026-01-02 03:04:05"},
        {" 2026-1-2 3:4 ", "2026-01-02 03:04:00"},
        {"2024/02/29", "2024-02-29 00:00:00"},
        {"2026-01-02T23:59:59.123", "2026-01-02 23:59:59"},
        {"0001-01-01 00:00:00", "0001-01-01 00:00:00"},
        {"9999-12-31 23:59:59", "9999-12-31 23:59:59"},
        {"2026-02-29", nullptr},
        {"0000-01-01", nullptr},
        {"2026-01-02 24:00:00", nullptr},
        {"2026-01-02 nonsense", nullptr},
        {"", nullptr},
    };
    for (const auto& [text, read] : cases) {
        const std::optional<DateTime> moment = DateTime::Parse(text);
        ASSERT_EQ(moment.has_value(), read != nullptr) << text;
        EXPECT_EQ(read ? moment->ToString() : "", read ? read : "");
    }
    EXPECT_EQ(DateTime().ToString(), "0001-01-01 00:00:00");
}

TEST(DateTime, KnowsTheCalendar) {
    const DateTime lastDay = DateTime::From({2024, 12, 31, 22, 30, 0});
    EXPECT_EQ(lastDay.DayOfWeek(), 2); // a Tuesday
    EXPECT_EQ(lastDay.AddDays(1).Date().ToString(), "2025-01-01 00:00:00");
    EXPECT_EQ(lastDay.AddDays(5).DayOfWeek(), 0);
}

TEST(DateTime, TheClockGoesOnFromWhereItIsSet) {
    const DateTime set = DateTime::From({2020, 5, 17});
    DateTime::SetNow(set);
    for (int i = 0; i < 119; ++i) DateTime::Tick();
    EXPECT_EQ(DateTime::Now() - set, 1);
    DateTime::Tick();
    EXPECT_EQ(DateTime::Now() - set, 2);
    DateTime::SetNow(set.AddDays(-1));
    EXPECT_EQ(set - DateTime::Now(), 86400);
}

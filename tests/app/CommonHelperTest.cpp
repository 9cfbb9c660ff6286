// Times as windows show them.
#include "game/app/CommonHelper.h"

#include <gtest/gtest.h>

TEST(CommonHelper, WritesCountdowns) {
    const struct {
        int seconds;
        const char *text, *withHours;
    } cases[] = {
        {-1, "00:00", "00:00"},         {59, "00:59", "00:00:59"},       {61, "01:01", "00:01:01"},
        {3661, "01:01:01", "01:01:01"}, {36000, "10:00:00", "10:00:00"}, {360000, "100:00:00", "100:00:00"},
    };
    for (const auto& [seconds, text, withHours] : cases) {
        EXPECT_EQ(CommonHelper::FormatTime(seconds), text);
        EXPECT_EQ(CommonHelper::FormatTime(seconds, true), withHours);
    }
}

TEST(CommonHelper, SaysHowLongThingsLast) {
    constexpr int day = 24 * 3600;
    EXPECT_EQ(CommonHelper::FormatRest(day - 1, true), "23:59:59");
    EXPECT_EQ(CommonHelper::FormatRest(day), "1d0h");
    EXPECT_EQ(CommonHelper::FormatRest(2 * day + 3 * 3600 + 245, true), "2d3h4m5s");
    EXPECT_EQ(CommonHelper::FormatDays(day), "1 days");
}

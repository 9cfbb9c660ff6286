// Times as windows show them.
#include "game/app/CommonHelper.h"

#include "game/app/player/Prize.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/Label.h"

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

TEST(CommonHelper, SaysInEachLanguageHowLongThingsLast) {
    LanguageManager& languages = LanguageManager::GetInstance();
    languages.Load();
    constexpr int hour = 3600, day = 24 * hour;
    const struct {
        const char *minutes, *hours, *event;
    } cases[] = {
        {"30m", "2H", "2d 13h"},         {"30分钟", "2小时", "2天13小时"},    {"30分鐘", "2小時", "2天13小時"},
        {"30 min", "2 h", "2 j 13 h"},   {"30 Min.", "2 Std.", "2 T 13 Std"}, {"30 мин", "2 ч", "2 дн 13 ч"},
        {"30 min", "2 h", "2 g 13 h"},   {"30 min", "2 h", "2 d 13 h"},       {"30分", "2時間", "2日13時間"},
        {"30분", "2시간", "2일 13시간"},
    };
    static_assert(std::size(cases) == LanguageCount);
    for (int language = 0; language < LanguageCount; ++language) {
        languages.SetCurrentLanguage(LanguageType(language));
        const auto& [minutes, hours, event] = cases[language];
        EXPECT_EQ(GetLifeTimeText(30, LifeTime::largestUnit), minutes);
        EXPECT_EQ(GetLifeTimeText(120, LifeTime::largestUnit), hours);
        const std::string span = CommonHelper::FormatSpan("EventLasts", 2 * day + 13 * hour + 309);
        EXPECT_EQ(Replace(span, "\u200b", ""), event); // without the marks of its phrases
        EXPECT_EQ(CommonHelper::FormatTime(5 * hour + 189), "05:03:09");
    }
    languages.SetCurrentLanguage(LanguageType::English);
    EXPECT_EQ(CommonHelper::FormatRest("LivesLast", day), "1d0h");
    EXPECT_EQ(CommonHelper::FormatDays(day), "1 days");
}

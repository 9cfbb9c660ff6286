// Days are counted by the calendar, ages by the clock.
#include "game/app/player/AppOpenCountManager.h"
#include "tests/app/AppTest.h"
#include "tests/platform/RecordingPlugin.h"

using AppOpenCountManagerTest = AppTest;

TEST_F(AppOpenCountManagerTest, CountsStartsAndDays) {
    AppOpenCountManager& opens = AppOpenCountManager::GetInstance();
    EXPECT_TRUE(opens.IsFirstOpen());
    RecordingPlugin plugin;
    using Calls = std::vector<std::string>;
    opens.Load();
    EXPECT_EQ(opens.GetOpenCount(), 2);
    EXPECT_EQ(plugin.TakeCalls(), Calls{});
    Wait(12 * 3600); // midnight
    opens.Load();
    EXPECT_EQ(plugin.TakeCalls(), Calls{"SetAdjustEvent opened_on_2_days"});
    Wait(345600 - 12 * 3600 - 1);
    EXPECT_FALSE(opens.IsOnDays5To7());
    Wait(1);
    EXPECT_TRUE(opens.IsOnDays5To7());
    Wait(604800 - 345600);
    EXPECT_FALSE(opens.IsOnDays5To7());
    EXPECT_TRUE(opens.IsWithinFirstWeek());
    Wait(1);
    opens.Load();
    EXPECT_EQ(plugin.TakeCalls(), Calls{});
}

// What the windows of events say when their time is over and only a prize still waits.
#include "tests/app/WindowTest.h"

#include <algorithm>

struct EventClockTest : WindowTest {};

TEST_F(EventClockTest, EachEventEndsInItsOwnWords) {
    const struct {
        std::string manager, window, end;
    } cases[] = {
        {"ThanksgivingSeriesManager", "ThanksgivingSeriesWindow", "00:00"},
        {"StarCollectActivityManager", "StarCollectActivityWindow", "Finished"},
        {"CatchThiefManager", "CatchThiefStartWindow", " "},
    };
    for (const auto& [manager, window, end] : cases) {
        const Entry open(manager + ".IsValid", [] { return true; });
        const auto texts = Open(window).GetAll<Text>();
        EXPECT_EQ(std::ranges::count(texts, end, &Text::text), 1) << window;
        PanelHelper::Close(window);
    }
}

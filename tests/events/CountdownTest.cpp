// What the windows of events say when their time is over and only a prize still waits.
#include "tests/app/WindowTest.h"

struct CountdownTest : WindowTest {};

TEST_F(CountdownTest, EachEventEndsInItsOwnWords) {
    const struct {
        std::string manager, window, end;
    } cases[] = {
        {"ThanksgivingSeriesManager", "ThanksgivingSeriesWindow", "00:00"},
        {"StarCollectActivityManager", "StarCollectActivityWindow", "Finished"},
        {"CollectActivityManager", "CollectActivityWindow", "Finished"},
        {"CatchThiefManager", "CatchThiefStartWindow", " "},
    };
    for (const auto& [manager, window, end] : cases) {
        const Entry open(manager + ".IsValid", [] { return true; });
        EXPECT_TRUE(Says(Open(window), end)) << window;
        PanelHelper::Close(window);
    }
}

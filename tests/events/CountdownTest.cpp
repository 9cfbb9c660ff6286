// What the windows of events say about the time that is left, and when only a prize still waits.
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

TEST_F(CountdownTest, TellsDaysOnlyWhenMoreThanOneIsLeft) {
    for (const auto& [seconds, text] : {std::pair(86401, "1d 0h"), {86400, "24:00:00"}}) {
        const Entry left("ThanksgivingSeriesManager.GetRemainingSeconds", [&] { return seconds; });
        EXPECT_TRUE(Says(Open("ThanksgivingSeriesWindow"), text));
        PanelHelper::Close("ThanksgivingSeriesWindow");
    }
}

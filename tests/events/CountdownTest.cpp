// What the windows of events say about the time that is left, and when only a prize still waits.
#include "tests/app/OpenEvent.h"
#include "tests/app/WindowTest.h"

struct CountdownTest : WindowTest {};

TEST_F(CountdownTest, EachEventEndsInItsOwnWords) {
    const struct {
        std::string event, window, end;
    } cases[] = {
        {"ThanksgivingSeriesManager", "ThanksgivingSeriesWindow", "00:00"},
        {"StarCollectActivityManager", "StarCollectActivityWindow", "Finished"},
        {"CollectActivityManager", "CollectActivityWindow", "Finished"},
        {"", "CatchThiefStartWindow", " "}, // it opens only when he has just begun
    };
    for (const auto& [event, window, end] : cases) {
        if (!event.empty()) OpenEvent(event);
        EXPECT_TRUE(Says(Open(window), end)) << window;
        PanelHelper::Close(window);
    }
}

TEST_F(CountdownTest, TellsDaysOnlyWhenMoreThanOneIsLeft) {
    for (const auto& [seconds, text] : {std::pair(86401, "1d 0h"), {86400, "24:00:00"}}) {
        DatedEvent::Find("ThanksgivingSeriesManager")->GetRow().unlockLevel = 0;
        OpenEvent("ThanksgivingSeriesManager", seconds);
        EXPECT_TRUE(Says(Open("ThanksgivingSeriesWindow"), text));
        PanelHelper::Close("ThanksgivingSeriesWindow");
    }
}

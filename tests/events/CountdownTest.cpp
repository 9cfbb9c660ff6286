// What the clock of an event says when its time is over, and a prize still waits.
#include "tests/app/WindowTest.h"

#include <algorithm>

struct CountdownTest : WindowTest {};

TEST_F(CountdownTest, OnlyATournamentIsCalledFinished) {
    const std::pair<const char*, const char*> ends[] = {{"SeriesPushLv", "00:00"}, {"CollectActivity", "Finished"}};
    for (const auto& [event, end] : ends) {
        const Entry isOpen(event + std::string("Manager.IsValid"), [] { return true; });
        Object& window = Open(event + std::string("Window"));
        Run(0.1f);
        EXPECT_TRUE(std::ranges::any_of(window.GetAll<Text>(), [&](const Text* text) { return text->text == end; }))
            << event;
    }
}

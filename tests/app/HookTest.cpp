// Calls to code that lies above the caller.
#include "game/app/Hook.h"

#include <gtest/gtest.h>

#include <optional>
#include <string>

static constinit Hook<int(const std::string& word)> onWord; // also usable before main begins

TEST(Hook, AsksTheLatestWhoIsStillThere) {
    EXPECT_EQ(onWord("nobody"), 0);
    std::optional<Handler<int(const std::string&)>> first, second;
    first.emplace(onWord, [](const std::string& word) { return int(word.size()); });
    second.emplace(onWord, [](const std::string&) { return 1000; });
    EXPECT_EQ(onWord("word"), 1000);
    first.reset(); // in any order
    EXPECT_EQ(onWord("word"), 1000);
    second.reset();
    EXPECT_EQ(onWord("word"), 0);
}

TEST(Hook, LetsAHandlerLeaveWhileItRuns) {
    std::optional<Handler<int(const std::string&)>> once;
    once.emplace(onWord, [&once, name = std::string("a name too long to lie within the function")](const auto&) {
        once.reset();
        return int(name.size());
    });
    EXPECT_EQ(onWord("word"), 42);
    EXPECT_EQ(onWord("word"), 0);
}

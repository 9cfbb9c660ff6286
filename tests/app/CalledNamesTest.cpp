// Calls by name do nothing while nobody has entered the name. Here is the whole game, so each name is somebody's, or was
// mistyped.
#include "engine/File.h"
#include "game/app/Named.h"
#include "game/map/chain/ChainStep.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

TEST(CalledNames, AreEntered) {
    static const std::regex quoted(R"re("(?!User\.)([A-Z]\w+\.[A-Z]\w+)")re"); // User's are the game server's
    for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
        const std::filesystem::path& path = file.path();
        if (path.extension() != ".h" && path.extension() != ".cpp") continue;
        const std::string code = ReadFile(path).value_or("");
        for (std::sregex_iterator call(code.begin(), code.end(), quoted), end; call != end; ++call)
            EXPECT_TRUE(named::Find((*call)[1].str())) << path << ": nobody has entered " << (*call)[1];
    }
}

TEST(CalledNames, AreEnteredForEachWindowThatOpensByItself) {
    for (const ChainStep& step : GetChainSteps())
        for (const char* operation :
             {step.choose ? nullptr : step.due, step.choose ? nullptr : step.alsoDue, step.booked, step.afterwards})
            EXPECT_TRUE(!operation || named::Find(std::string(step.manager) + "." + operation))
                << step.manager << "." << operation;
}

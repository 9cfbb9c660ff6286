// Somebody has entered every name that the code calls. A mistyped one would do nothing, and nobody would notice.
#include "engine/base/File.h"
#include "game/app/Named.h"
#include "game/map/chain/ChainStep.h"
#include "game/map/home/HomeButtonInfo.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <regex>
#include <set>

TEST(CalledNames, AreEntered) {
    static const std::regex quoted(R"re("(?!User\.)([A-Z]\w+\.[A-Z]\w+)")re"); // User's are the game server's
    for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
        const std::filesystem::path& path = file.path();
        if (path.extension() != ".h" && path.extension() != ".cpp" && path.extension() != ".xml") continue;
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

// The rows of the map's tables name what they ask without their manager.
TEST(CalledNames, AreEnteredForTheQuestionsOfTheMap) {
    static const std::regex asked(R"re((?:Ask|Tell|GetCount|AskManager|AskCount)\((?:step, )?"(\w+)"\))re");
    std::set<std::string> managers;
    for (const ChainStep& step : GetChainSteps()) managers.insert(step.manager);
    for (const HomeButtonInfo& button : GetHomeButtons()) managers.insert(button.manager);
    for (const char* table : {"game/map/chain/ChainSteps.cpp", "game/map/home/HomeButtonTable.cpp"}) {
        const std::string code = ReadFile(table).value_or("");
        for (std::sregex_iterator call(code.begin(), code.end(), asked), end; call != end; ++call) {
            const auto isEntered = [&](const std::string& name) { return named::Find(name + "." + (*call)[1].str()); };
            EXPECT_TRUE(std::ranges::any_of(managers, isEntered)) << table << ": nobody has entered " << (*call)[1];
        }
    }
}

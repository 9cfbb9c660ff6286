// Somebody has entered every name that the code calls. A mistyped one would do nothing, and nobody would notice.
#include "engine/base/File.h"
#include "game/app/Named.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

TEST(CalledNames, AreEntered) {
    static const std::regex quoted(R"re("(?!User\.)([A-Z]\w+\.[A-Z]\w+)")re"); // User's are the game server's
    for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
        const std::filesystem::path& path = file.path();
        if (path.stem() == "Named") continue; // its examples
        if (path.extension() != ".h" && path.extension() != ".cpp" && path.extension() != ".xml") continue;
        const std::string code = ReadFile(path).value_or("");
        for (std::sregex_iterator call(code.begin(), code.end(), quoted), end; call != end; ++call)
            EXPECT_TRUE(named::Find((*call)[1].str())) << path << ": nobody has entered " << (*call)[1];
    }
}

// Calls by name do nothing while nobody has entered the name. That is meant for what isn't built yet; where the class is
// there, its name has been forgotten or mistyped.
#include "engine/File.h"
#include "game/app/Named.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>
#include <set>

TEST(CalledNames, AreEnteredWhereTheClassIsThere) {
    static const std::regex quoted(R"re("([A-Z]\w+)\.([A-Z]\w+)"(?!\)? \+))re"); // whole ones
    std::set<std::string> classes, missing;
    std::string code;
    for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
        const std::filesystem::path& path = file.path();
        if (path.extension() == ".h") classes.insert(path.stem());
        if (path.extension() == ".h" || path.extension() == ".cpp") code += ReadFile(path).value_or("");
    }
    for (std::sregex_iterator call(code.begin(), code.end(), quoted), end; call != end; ++call) {
        const std::string name = (*call)[1].str() + "." + (*call)[2].str();
        if (classes.contains((*call)[1]) && !named::Find(name)) missing.insert(name);
    }
    for (const std::string& name : missing) ADD_FAILURE() << "nobody has entered " << name;
}

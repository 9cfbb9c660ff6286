// The files that the READMEs name exist, also after some were moved or renamed.
#include "engine/base/File.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <regex>

TEST(Readmes, NameFilesThatExist) {
    std::vector<std::filesystem::path> files{"./README.md"};
    for (const char* const folder : {"assets", "engine", "game", "tests", "tools"})
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder))
            files.push_back("." / file.path());

    const std::regex name(R"(`([\w/]+\.(h|cpp|xml|md|py|sh))`)");
    for (const std::filesystem::path& readme : files) {
        if (readme.filename() != "README.md") continue;
        const std::string text = ReadFile(readme).value_or("");
        for (std::sregex_iterator found(text.begin(), text.end(), name), end; found != end; ++found) {
            const auto isMeant = [&](const auto& file) { return file.string().ends_with("/" + (*found)[1].str()); };
            EXPECT_TRUE(std::ranges::any_of(files, isMeant)) << readme << ": " << (*found)[1];
        }
    }
}

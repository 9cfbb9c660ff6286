// Includes run downwards: a folder knows those before it, and nothing of those behind.
#include "engine/base/File.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <regex>

TEST(Layers, IncludeOnlyWhatLiesBelow) {
    static const std::string layers[] = {"app",    "platform", "board",     "shop",   "levelflow", "map",
                                         "events", "daily",    "minigames", "editor", "autoplay"};
    const auto find = [](const std::string& folder) { return std::ranges::find(layers, folder) - layers; };
    static const std::regex include(R"(#include "game/(\w+)/[^"]+")");
    for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
        const std::filesystem::path& path = file.path();
        if (path.extension() != ".h" && path.extension() != ".cpp") continue;
        const std::string code = ReadFile(path).value_or(""), folder = *std::next(path.begin());
        for (std::sregex_iterator line(code.begin(), code.end(), include), end; line != end; ++line)
            EXPECT_LE(find((*line)[1]), find(folder)) << path << ": " << line->str();
    }
}

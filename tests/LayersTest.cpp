// Each folder only includes those before it in these lists, and nothing from behind.
#include "engine/base/File.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <regex>

TEST(Layers, IncludeOnlyWhatLiesBelow) {
    static const struct {
        std::string top;
        std::vector<std::string> layers;
    } parts[] = {
        {"engine", {"base", "render", "device", "scene", "picture", "text", "layout", "host", "developer"}},
        {"game",
         {"app", "platform", "board", "shop", "levelflow", "minigames", "events", "daily", "map", "editor",
          "autoplay"}},
    };
    for (const auto& [top, layers] : parts) {
        const auto find = [&](const std::string& folder) { return std::ranges::find(layers, folder) - layers.begin(); };
        const std::regex include("#include \"" + top + R"(/(\w+)/[^"]+")");
        for (const auto& file : std::filesystem::recursive_directory_iterator(top)) {
            const std::filesystem::path& path = file.path();
            if (path.extension() != ".h" && path.extension() != ".cpp") continue;
            if (path == "engine/scene/Scenes.cpp") continue; // engine/README.md tells why
            const std::string code = ReadFile(path).value_or(""), folder = *std::next(path.begin());
            for (std::sregex_iterator line(code.begin(), code.end(), include), end; line != end; ++line)
                EXPECT_LE(find((*line)[1]), find(folder)) << path << ": " << line->str();
        }
    }
}

// Who may know whom, and that whoever is reached through a hook is there.
#include "engine/base/File.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <map>
#include <regex>

static std::string ReadSource(const std::filesystem::path& path) {
    return path.extension() == ".h" || path.extension() == ".cpp" ? ReadFile(path).value_or("") : "";
}

// Each folder only includes those before it in these lists, and nothing from behind.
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
            if (path == "engine/scene/Scenes.cpp") continue; // engine/README.md tells why
            const std::string code = ReadSource(path), folder = *std::next(path.begin());
            for (std::sregex_iterator line(code.begin(), code.end(), include), end; line != end; ++line)
                EXPECT_LE(find((*line)[1]), find(folder)) << path << ": " << line->str();
        }
    }
}

// Without a handler nothing happens, and of two only one is called.
TEST(Layers, HandleEachHookOnce) {
    static const std::regex hook(R"(\ninline (Board)?Hook<.*> (\w+);)"), handler(R"(static const Handler \w+\((\w+),)");
    std::map<std::string, int> handlers;
    for (const auto& file : std::filesystem::recursive_directory_iterator("game")) {
        const std::string code = ReadSource(file);
        for (std::sregex_iterator made(code.begin(), code.end(), hook), end; made != end; ++made) handlers[(*made)[2]];
        for (std::sregex_iterator made(code.begin(), code.end(), handler), end; made != end; ++made)
            ++handlers[(*made)[1]];
    }
    for (const auto& [name, count] : handlers) EXPECT_EQ(count, 1) << name;
}

// levels draw DRAWING FILE        makes a level file from a text (see game/board/LevelText.h)
// levels random SEED COUNT FOLDER  writes levels with anything in them, for ./play --levels
#include "engine/File.h"
#include "engine/Log.h"
#include "game/board/LevelText.h"
#include "tools/levels/RandomLevel.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>

static int Write(const std::filesystem::path& path, const LevelFile& level) {
    std::ofstream file(path, std::ios::binary);
    file << WriteLevelFile(level);
    if (file.flush()) return 0;
    LogError("{} can't be written", path.string());
    return 1;
}

static int Draw(const std::string& drawing, const std::string& path) {
    const auto text = ReadFile(drawing);
    std::string fault = "it can't be read";
    const auto level = text ? ReadLevelText(*text, fault) : std::nullopt;
    if (level) return Write(path, *level);
    LogError("{}: {}", drawing, fault);
    return 1;
}

int main(int argc, char** argv) {
    const std::string_view order = argc > 1 ? argv[1] : "";
    if (order == "draw" && argc == 4) return Draw(argv[2], argv[3]);
    if (order == "random" && argc == 5) {
        std::filesystem::create_directories(argv[4]);
        const long first = std::atol(argv[2]), count = std::atol(argv[3]);
        int status = 0;
        for (long seed = first; seed < first + count; ++seed)
            status |= Write(std::filesystem::path(argv[4]) / fmt::format("random_{:06}", seed),
                            MakeRandomLevel(std::uint64_t(seed)));
        return status;
    }
    fmt::print(stderr, "usage: levels draw DRAWING FILE | levels random SEED COUNT FOLDER\n");
    return 2;
}

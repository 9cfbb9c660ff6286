// levels make DRAWINGS FOLDER      makes the game's files of all levels from their texts (see game/board/LevelText.h)
// levels draw DRAWING FILE         makes one of them
// levels random SEED COUNT FOLDER  writes levels with anything in them, for ./play --levels
#include "engine/File.h"
#include "engine/Log.h"
#include "game/board/LevelText.h"
#include "tools/levels/RandomLevel.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <set>

// In the order in which the level editor saves: it decides what the game draws at random for which cell.
static int Write(const std::filesystem::path& path, LevelFile level) {
    std::ranges::sort(level.mCells, {}, [](const LevelFileCell& cell) { return std::pair(cell.mX, cell.mY); });
    return WriteFile(path, WriteLevelFile(level)) ? 0 : 1;
}

static int Draw(const std::string& drawing, const std::string& path) {
    const auto text = ReadFile(drawing);
    std::string fault = "it can't be read";
    const auto level = text ? ReadLevelText(*text, fault) : std::nullopt;
    if (level) return Write(path, *level);
    LogError("{}: {}", drawing, fault);
    return 1;
}

// Every level with its easier files, and the two tables that name the hard ones and the easier ones.
static int Make(const std::filesystem::path& drawings, const std::filesystem::path& folder) {
    std::set<std::filesystem::path> paths;
    for (const auto& entry : std::filesystem::directory_iterator(drawings))
        if (std::isdigit(entry.path().filename().string()[0])) paths.insert(entry.path());
    std::string hard, easier;
    int status = 0;
    for (const std::filesystem::path& path : paths) {
        const std::string text = ReadFile(path).value_or("");
        std::string fault;
        std::optional<LevelFile> level = ReadLevelText(text, fault);
        if (!level) {
            LogError("{}: {}", path.string(), fault);
            status = 1;
            continue;
        }
        const std::string name = "qv_level_" + path.stem().string();
        const int number = std::atoi(path.stem().c_str());
        status |= Write(folder / name, *level);
        const LevelNotes notes = ReadLevelNotes(text);
        if (notes.hardness > 0) hard += fmt::format("{},{}\r\n", number, notes.hardness);
        for (const auto& [fails, moves] : notes.easier) {
            level->mMoveLimit = moves;
            status |= Write(folder / fmt::format("{}_{}", name, fails), *level);
            easier += fmt::format("{},{}\r\n", number, fails);
        }
    }
    std::ofstream(folder / "level_hard_txt.txt", std::ios::binary) << "\xEF\xBB\xBF" << hard;
    std::ofstream(folder / "difficulty_revise_txt.txt", std::ios::binary) << "\xEF\xBB\xBF" << easier;
    return status;
}

int main(int argc, char** argv) {
    const std::string_view order = argc > 1 ? argv[1] : "";
    if (order == "make" && argc == 4) return Make(argv[2], argv[3]);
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
    fmt::print(stderr,
               "usage: levels make DRAWINGS FOLDER | levels draw DRAWING FILE | levels random SEED COUNT FOLDER\n");
    return 2;
}

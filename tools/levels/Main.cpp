// levels make DRAWINGS FOLDER      makes the game's files of all levels from their texts (see game/board/level/LevelText.h)
// levels draw DRAWING FILE         makes one of them
// levels random SEED COUNT FOLDER  writes levels with anything in them, for ./play --levels
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/level/LevelText.h"
#include "tools/levels/RandomLevel.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <map>
#include <regex>
#include <set>

// The cells come in the order in which the level editor saves them: it decides what the game draws at random for which
// cell.
static std::string Pack(LevelFile level) {
    std::ranges::sort(level.mCells, {}, [](const LevelFileCell& cell) { return std::pair(cell.mX, cell.mY); });
    return WriteLevelFile(level);
}

static int Write(const std::filesystem::path& path, const std::string& bytes) { return WriteFile(path, bytes) ? 0 : 1; }

static int Draw(const std::string& drawing, const std::string& path) {
    const auto text = ReadFile(drawing);
    std::string fault = "it can't be read";
    const auto level = text ? ReadLevelText(*text, fault) : std::nullopt;
    if (level) return Write(path, Pack(*level));
    LogError("{}: {}", drawing, fault);
    return 1;
}

// What the game's two tables know of the levels: the hard ones, and those with easier files.
struct Tables {
    std::map<int, int> hard;
    std::set<std::pair<int, int>> easier; // number and fails

    bool Write(const std::filesystem::path& folder) const {
        const auto write = [&](const char* name, const auto& rows) {
            std::string text = "\xEF\xBB\xBF";
            for (const auto& [number, value] : rows) text += fmt::format("{},{}\r\n", number, value);
            return WriteFile(folder / name, text);
        };
        return write("level_hard_txt.txt", hard) && write("difficulty_revise_txt.txt", easier);
    }
};

// Makes the files of one drawing: 0031.txt gives the level's own and the easier ones that differ in their moves,
// 0031_5.txt an easier one with another board.
static std::string MakeLevel(const std::filesystem::path& path, Tables& tables,
                             std::map<std::string, std::string>& files) {
    const std::string text = ReadFile(path).value_or(""), name = path.stem();
    static const std::regex names(R"((\d{4}|[1-9]\d{4,})(_[1-9]\d*)?)");
    if (!std::regex_match(name, names)) return "its name has to be a level's number, like 0031.txt or 0031_5.txt";
    std::string fault;
    const std::optional<LevelFile> level = ReadLevelText(text, fault);
    if (!level) return fault;
    if (level->mMoveLimit < 1) return LevelCheck::noMoves;
    const LevelNotes notes = ReadLevelNotes(text);
    const int number = std::atoi(name.c_str());
    std::string clash;
    const auto addEasier = [&](int fails) {
        if (!tables.easier.insert({number, fails}).second)
            clash = fmt::format("level {} has two easier files for {} fails", number, fails);
    };
    files["qv_level_" + name] = Pack(*level);
    if (const std::size_t fails = name.find('_') + 1; fails > 0) {
        if (notes != LevelNotes())
            return "the level's own drawing says how hard it is, and which easier files differ only in their moves";
        addEasier(std::atoi(name.c_str() + fails));
    }
    if (notes.hardness > 0) tables.hard[number] = notes.hardness;
    for (const auto& [fails, moves] : notes.easier) {
        if (moves < level->mMoveLimit)
            return fmt::format("after {} fails there are {} moves, fewer than the {} before", fails, moves,
                               level->mMoveLimit);
        files[fmt::format("qv_level_{}_{}", name, fails)] = Pack(MakeEasier(*level, moves));
        addEasier(fails);
    }
    return clash;
}

// Makes all files, and deletes those whose drawing is gone.
static int Make(const std::filesystem::path& drawings, const std::filesystem::path& folder) {
    Tables tables;
    std::map<std::string, std::string> files;
    int status = 0;
    for (const auto& entry : std::filesystem::directory_iterator(drawings)) {
        // Editors leave their backups here, such as 0031.txt~.
        if (!std::isdigit(entry.path().filename().string()[0]) || entry.path().extension() != ".txt") continue;
        const std::string fault = MakeLevel(entry.path(), tables, files);
        if (fault.empty()) continue;
        LogError("{}: {}", entry.path().string(), fault);
        status = 1;
    }
    for (const auto& [name, bytes] : files) status |= Write(folder / name, bytes);
    if (status != 0) return status;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        const std::string name = entry.path().filename();
        if (name.starts_with("qv_level_") && !files.contains(name)) std::filesystem::remove(entry);
    }
    return tables.Write(folder) ? 0 : 1;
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
                            Pack(MakeRandomLevel(std::uint64_t(seed))));
        return status;
    }
    fmt::print(stderr,
               "usage: levels make DRAWINGS FOLDER | levels draw DRAWING FILE | levels random SEED COUNT FOLDER\n");
    return 2;
}

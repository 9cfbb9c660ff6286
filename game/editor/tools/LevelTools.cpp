#include "game/editor/tools/LevelTools.h"

#include "engine/base/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/host/Host.h"
#include "game/app/levels/LevelFiles.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/tools/BringIntoGame.h"
#include "game/editor/tools/CheckGuideFile.h"
#include "game/editor/tools/CheckLevelFile.h"
#include "game/editor/tools/GameLevels.h"
#include "game/editor/tools/RandomNameConverter.h"

#include <fmt/ranges.h>

#include <map>

namespace {

using Words = std::vector<std::string>;

constexpr const char* usage = R"(usage: ./play --tool VERB … [--data DIR]
  check                    tell what is wrong with which level or guide: the game's own, or with --data the editor's
  draw LEVEL               bring a saved level into the game, with its guide and its easier files: into assets/levels
  names                    make the list of random names, as the build does, beside the editor's levels
The editor's levels lie in DIR/LevelFile, where DIR is the folder of the game's data.
)";

int Print(const std::vector<std::string>& faults) {
    for (const std::string& fault : faults) fmt::print("{}\n", fault);
    return faults.empty() ? 0 : 1;
}
int Print(const std::string& fault) { return Print(fault.empty() ? Words() : Words{fault}); }

int Check(const Words& others) {
    if (!others.empty()) return 2;
    CheckLevelFile& levels = CheckLevelFile::GetInstance();
    CheckGuideFile guides;
    const bool isWritten = levels.RunCheck() & guides.RunCheck();
    const std::set<int> missing = GameLevels::FindMissing();
    if (!missing.empty())
        fmt::print("the game plays these levels, and they are missing: {}\n", fmt::join(missing, ", "));
    const int status = Print(levels.GetFaults()) | Print(guides.GetFaults()) | !isWritten | !missing.empty();
    fmt::print("faults: {}, levels and guides: {}; which piece is where, and other lists, lie in {}\n",
               levels.GetFaults().size() + guides.GetFaults().size() + missing.size(),
               LevelFolder::List(LevelFiles::levelPrefix).size() + LevelFolder::List(LevelFiles::guidePrefix).size(),
               LevelFolder::GetProjectPath("").string());
    return status;
}

int Draw(const Words& words) {
    const auto id = words.size() == 1 ? ParseInt(words[0]) : std::nullopt;
    if (!id || *id < 1) return 2;
    const std::filesystem::path levels = Assets::Find("levels/guides.txt").parent_path();
    const int status = Print(levels.empty() ? "the game's drawings aren't here" : BringIntoGame(*id, levels));
    if (status == 0)
        fmt::print("level {} of {} lies in {}, and the next ./play builds it\n", *id,
                   EditorModeSwitch::GetLevelFileDirectory(), levels.string());
    return status;
}

int ConvertNames(const Words& others) {
    if (!others.empty()) return 2;
    const auto count = RandomNameConverter::ConvertNames(Assets::Find("platform/random_name_text.txt"),
                                                         LevelFolder::GetPath("random_name_bin"));
    if (count) fmt::print("{} names\n", *count);
    return count ? 0 : 1;
}

} // namespace

int RunLevelTool(int argc, char** argv) {
    const std::map<std::string, int (*)(const Words&)> verbs = {
        {"check", &Check}, {"draw", &Draw}, {"names", &ConvertNames}};
    Words words(argv + 2, argv + argc);
    std::filesystem::path folder;
    if (words.size() > 1 && words.end()[-2] == "--data") {
        folder = words.back();
        words.resize(words.size() - 2);
    }
    if (!folder.empty() && !std::filesystem::is_directory(folder))
        return Print(fmt::format("there is no folder {}", folder.string()));
    const auto verb = words.empty() ? verbs.end() : verbs.find(words[0]);
    int status = 2;
    if (verb != verbs.end()) {
        SetLeastLogLevel(LogLevel::Warning);
        if (!folder.empty() || verb->first != "check") { // these have nothing to do with the game's own levels
            EditorModeSwitch::Enter(folder.empty() ? Host::GetSystemFolder("Tile Blast") : folder);
            if (!GameLevels::Follow()) return 1; // or an old guide would be drawn over the game's new one
        }
        status = verb->second({words.begin() + 1, words.end()});
    }
    if (status == 2 && !words.empty()) fmt::print(stderr, "\"{}\" isn't one of these:\n", fmt::join(words, " "));
    if (status == 2) fmt::print(stderr, "{}", usage);
    return status;
}

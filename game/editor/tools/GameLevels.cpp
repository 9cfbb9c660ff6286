// A list beside the levels says what the game's files were like when they were copied. A file that still is like that
// has never been edited.
#include "game/editor/tools/GameLevels.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/board/level/GuideInfo.h"
#include "game/board/level/LevelFile.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/tools/BringIntoGame.h"
#include "game/editor/tools/DifficultyReviseTable.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/minigames/timed/TimeLimitedLevelManager.h"

#include <algorithm>
#include <fstream>
#include <map>

namespace {

// For each file the sum of its bytes, and for each hard level how hard it is, under its number. Whatever isn't there
// has "".
using Rows = std::map<std::string, std::string>;

constexpr const char *listName = "from_game.txt", *hardName = "level_hard_txt.txt";
constexpr std::string_view byteOrderMark = "\xEF\xBB\xBF";

Rows ReadRows(const std::filesystem::path& path) {
    Rows rows;
    std::string text = ReadFile(path).value_or("");
    if (text.starts_with(byteOrderMark)) text.erase(0, byteOrderMark.size());
    for (const std::string_view line : Split(std::string_view(text), "\r\n"))
        if (const std::size_t comma = line.find(','); comma != line.npos)
            rows[std::string(line.substr(0, comma))] = line.substr(comma + 1);
    return rows;
}

bool WriteRows(const std::filesystem::path& path, const Rows& rows) {
    std::string text(byteOrderMark);
    for (const auto& [name, value] : rows)
        if (!value.empty()) text += fmt::format("{},{}\r\n", name, value);
    return WriteFile(path, text);
}

std::string GetSum(const std::filesystem::path& path) {
    const auto bytes = ReadFile(path);
    return bytes ? std::to_string(GetChecksum(*bytes)) : "";
}

// Whether the game's file was built from what the editor has saved. The bytes may differ in what the game doesn't read.
bool SaysTheSame(const std::filesystem::path& saved, const std::filesystem::path& built) {
    const std::string bytes[] = {ReadFile(saved).value_or(""), ReadFile(built).value_or("")};
    if (built.filename().string().starts_with(LevelFiles::guidePrefix)) {
        const auto read = [](const std::string& guide) { return guide.empty() ? GuideInfo() : ReadGuideFile(guide); };
        auto first = read(bytes[0]), second = read(bytes[1]);
        if (!first || !second) return false;
        first->mText.Simplify();
        second->mText.Simplify();
        const bool isSilent = first->mText == GuideText(); // then the game has none
        return first->mText == second->mText && (isSilent || first->mCells == second->mCells);
    }
    std::string fault;
    auto first = ReadLevelFile(bytes[0], fault), second = ReadLevelFile(bytes[1], fault);
    if (!first || !second) return false;
    MakeLikeSaved(*first);
    MakeLikeSaved(*second);
    return WriteLevelFile(*first) == WriteLevelFile(*second);
}

std::string Get(const Rows& rows, const std::string& name) {
    const auto found = rows.find(name);
    return found == rows.end() ? "" : found->second;
}

Rows LookAtGame(const std::filesystem::path& folder) {
    Rows rows = ReadRows(folder / hardName);
    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(folder, error))
        if (entry.path().extension().empty()) rows[entry.path().filename()] = GetSum(entry);
    return rows;
}

// The number of the level that a row belongs to.
std::string GetNumber(const std::string& name) {
    const std::size_t begin = std::min(name.find_first_of("0123456789"), name.size());
    return name.substr(begin, name.find('_', begin) - begin);
}

// A level that the designer has deleted comes back from the game, with all that is gone of what belongs to it: nobody
// can play a map with holes.
void ForgetDeleted(Rows& before, const std::filesystem::path& folder) {
    const auto isGone = [&](const std::string& name) { return !std::filesystem::exists(folder / (name + ".bytes")); };
    std::erase_if(before, [&](const auto& row) {
        return !ParseInt(row.first) && isGone(row.first) &&
               isGone(fmt::format("{}{}", LevelFiles::levelPrefix, GetNumber(row.first)));
    });
}

// Where a copy is kept of what a designer has brought into the game: from then on his file follows the game's, which
// may lose it again.
std::filesystem::path GetKept(const std::filesystem::path& saved) {
    return LevelFolder::GetProjectPath("LevelFile_drawn") / saved.filename();
}
bool Keep(const std::filesystem::path& saved) {
    std::error_code error;
    std::filesystem::create_directories(GetKept(saved).parent_path(), error);
    std::filesystem::copy_file(saved, GetKept(saved), std::filesystem::copy_options::overwrite_existing, error);
    if (error) LogError("{} can't be kept: {}", saved.string(), error.message());
    return !error;
}

// Updates one file of the editor, unless a designer has edited it. `was` and `is` are the sums of the game's file,
// before and now. False when the disk refuses something.
bool FollowFile(const std::filesystem::path& copy, const std::filesystem::path& own, const std::string& was,
                const std::string& is) {
    const std::string sum = GetSum(copy), name = own.filename();
    if (sum == is) return sum.empty() || Keep(copy); // the game has it from here
    if (sum == was) {
        if (std::filesystem::exists(GetKept(copy)))
            LogWarning("the game's {} has changed; as it was saved here, it lies in {}", name, GetKept(copy).string());
    } else if (!SaysTheSame(copy, own)) {
        if (!sum.empty() && !was.empty())
            LogWarning("the game's {} has changed; the one that was saved here stays", name);
        return true;
    } else if (!Keep(copy)) return false;

    if (const auto bytes = ReadFile(own)) return WriteFile(copy, *bytes);
    std::error_code error;
    std::filesystem::remove(copy, error);
    if (error) LogError("{} can't be removed: {}", copy.string(), error.message());
    return !error;
}

} // namespace

bool GameLevels::Follow() {
    const std::filesystem::path folder = EditorModeSwitch::GetLevelFileDirectory(),
                                own = Assets::Find(LevelFiles::ResPath + hardName).parent_path();
    const Rows now = LookAtGame(own);
    Rows before = ReadRows(folder / listName);
    ForgetDeleted(before, folder);
    if (now == before) return true;
    if (before.empty()) // levels that a colleague has sent: those that are like the game's weren't drawn here
        std::ranges::copy_if(now, std::inserter(before, before.end()), [&](const auto& row) {
            return !ParseInt(row.first) && GetSum(folder / (row.first + ".bytes")) == row.second;
        });
    if (!WriteRows(folder / listName, before)) return false; // who is interrupted goes on from there
    Rows all = now, hard = ReadRows(folder / hardName);
    all.insert(before.begin(), before.end());
    for (const auto& [name, value] : all) {
        const std::string was = Get(before, name), is = Get(now, name);
        if (was == is) continue;
        if (!ParseInt(name)) {
            if (!FollowFile(folder / (name + ".bytes"), own / name, was, is)) return false;
            // At once, or after an interruption the copy would be taken for one that the designer has drawn.
            std::ofstream(folder / listName, std::ios::binary | std::ios::app) << fmt::format("{},{}\r\n", name, is);
        } else if (hard[name] == was) hard[name] = is;
    }
    DifficultyReviseTable::GetInstance().Load();
    return WriteRows(folder / hardName, hard) && DifficultyReviseTable::GetInstance().Save() &&
           WriteRows(folder / listName, now);
}

std::set<int> GameLevels::FindMissing() {
    std::set<int> missing;
    for (int id = 1; id < 100000; ++id) {
        const bool isNeeded =
            id <= ProgressManager::LevelCount || SeriesLevels::HasFile(id) || TimeLimitedLevelManager::HasFile(id);
        if (isNeeded && !LevelFiles::Has(LevelFiles::GetLevelName(id))) missing.insert(id);
    }
    return missing;
}

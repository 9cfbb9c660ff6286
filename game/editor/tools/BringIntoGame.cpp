// All changes are prepared before the first file is written.
#include "game/editor/tools/BringIntoGame.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/LevelTables.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/widgets/Label.h"
#include "game/board/level/GuideInfo.h"
#include "game/board/level/LevelCheck.h"
#include "game/board/level/LevelText.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/tools/DifficultyReviseTable.h"
#include "game/levelflow/guide/LevelGuide.h"

#include <fmt/format.h>

#include <algorithm>
#include <map>

void MakeLikeSaved(LevelFile& level) {
    std::ranges::sort(level.mCells, {}, [](const LevelFileCell& cell) { return std::pair(cell.mX, cell.mY); });
    level.mStarScore1 = level.mStarScore2 = level.mStarScore3;
}

namespace {

struct Drawings {
    std::string own;
    std::map<int, std::string> easier;          // by fails: boards that differ in more than their moves
    std::map<std::string, LevelFile> following; // by name: files that get the level's new board
};

std::optional<LevelFile> ReadSaved(const std::string& name, std::string& fault) {
    const auto bytes = ReadFile(LevelFolder::GetPath(name));
    fault = "there is no such file";
    auto level = bytes ? ReadLevelFile(*bytes, fault) : std::nullopt;
    if (level && level->mMoveLimit < 1) { // the build would refuse its drawing
        fault = LevelCheck::noMoves;
        level.reset();
    }
    if (!level) fault = name + ": " + fault;
    return level;
}

// Whether an easier file needs no drawing of its own, but only a line in the level's.
bool DiffersInMovesAtMost(LevelFile easier, const LevelFile& level) {
    LevelFile expected = MakeEasier(level, easier.mMoveLimit);
    MakeLikeSaved(easier);
    MakeLikeSaved(expected);
    return WriteLevelFile(easier) == WriteLevelFile(expected);
}

int GetHardness(int id) {
    std::vector<LevelInfo> levels(ProgressManager::LevelCount);
    LevelTables::ReadHardness(levels);
    return id > ProgressManager::LevelCount ? 0 : int(levels[std::size_t(id - 1)].mDifficulty);
}

// Draws an easier file. When only its moves were edited, it has the level's board, or still the one that the game has.
std::string DrawEasier(int fails, const std::string& name, const LevelFile& level,
                       const std::optional<LevelFile>& inGame, Drawings& drawings) {
    std::string fault;
    const auto easier = ReadSaved(name, fault);
    if (!easier) return fault;
    const bool hasNewBoard = DiffersInMovesAtMost(*easier, level);
    if (!hasNewBoard && !(inGame && DiffersInMovesAtMost(*easier, *inGame))) {
        drawings.easier[fails] = WriteLevelText(*easier);
        return "";
    }
    if (easier->mMoveLimit < level.mMoveLimit)
        return fmt::format("{}: it has {} moves, fewer than the level itself with {}", name, easier->mMoveLimit,
                           level.mMoveLimit);
    drawings.own += fmt::format("easier {} {}\n", fails, easier->mMoveLimit);
    if (!hasNewBoard) drawings.following[name] = MakeEasier(level, easier->mMoveLimit);
    return "";
}

std::string DrawAll(int id, Drawings& drawings) {
    std::string fault;
    const std::string own = LevelFiles::GetLevelName(id);
    const auto level = ReadSaved(own, fault);
    if (!level) return fault;
    const auto inGame = ReadLevelFile(ReadFile(Assets::Find(LevelFiles::ResPath + own)).value_or(""), fault);
    if (const int hardness = GetHardness(id)) drawings.own = fmt::format("hard {}\n", hardness);
    DifficultyReviseTable::GetInstance().Load();
    for (const DifficultyReviseInfo& entry : DifficultyReviseTable::GetInstance().GetVariants(id)) {
        const int fails = entry.mFailCount;
        if (fails == 0) continue;
        if (id > ProgressManager::LevelCount) return entry.mFileName + ": only levels of the map have easier files";
        fault = DrawEasier(fails, LevelFiles::GetLevelName(id, fails), *level, inGame, drawings);
        if (!fault.empty()) return fault;
    }
    drawings.own += WriteLevelText(*level);
    return "";
}

// Draws a level anew, in the form that DrawAll gives it.
std::string Redraw(const std::string& drawing) {
    std::string fault;
    auto level = ReadLevelText(drawing, fault);
    if (!level) return "";
    MakeLikeSaved(*level);
    const LevelNotes notes = ReadLevelNotes(drawing);
    std::string text = notes.hardness > 0 ? fmt::format("hard {}\n", notes.hardness) : "";
    for (const auto& [fails, moves] : notes.easier) text += fmt::format("easier {} {}\n", fails, moves);
    if (!notes.guide.empty()) text += fmt::format("guide {}\n", notes.guide);
    return text + WriteLevelText(*level);
}

bool IsDrawn(const std::filesystem::path& path, const std::string& drawing) {
    return Redraw(ReadFile(path).value_or("")) == Redraw(drawing);
}

// Whether the build lights the same for a guide: the cells of some kinds of piece, or those of the first goal.
bool LightSameCells(const std::string& one, const std::string& other) {
    std::string fault;
    auto first = ReadLevelText(one, fault), second = ReadLevelText(other, fault);
    if (!first || !second) return false;
    MakeLikeSaved(*first);
    MakeLikeSaved(*second);
    return first->mCells == second->mCells && first->mTargets[0].mItemType == second->mTargets[0].mItemType;
}

// Writes a drawing, and keeps what somebody has said of the level in its first lines. What the level maker has said
// there goes: it was about the old board.
bool SaveDrawing(const std::filesystem::path& path, const std::string& drawing) {
    if (IsDrawn(path, drawing)) return true;
    const std::string before = ReadFile(path).value_or("");
    std::size_t end = 0;
    while (!before.starts_with("# made ") && before[end] == '#')
        end = std::min(before.find('\n', end), before.size() - 1) + 1;
    return WriteFile(path, before.substr(0, end) + drawing);
}

// Writes the lines of a guide, and lists the languages in which it says nothing.
std::string WriteTexts(const GuideText& texts, std::string& missing) {
    std::string lines;
    for (int language = 0; language < LanguageCount; ++language) {
        const std::string text = Replace(texts.GetText(LanguageType(language)), "\n", "\\n");
        const char* const code = Languages[language].code;
        if (text.empty()) missing += fmt::format(" {}", code);
        lines += fmt::format("{:<8} {}\n", code, text);
    }
    return lines;
}

// Where a guide stands in guides.txt, up to the empty line after it, or where it has to go when there is none.
std::pair<std::size_t, std::size_t> FindGuide(const std::string& guides, int id) {
    constexpr std::string_view head = "\nguide_";
    std::size_t place = guides.size();
    for (std::size_t at = guides.find(head); at != guides.npos; at = guides.find(head, at + 1)) {
        const int number = std::atoi(guides.c_str() + at + head.size());
        if (number == id) return {at + 1, std::min(guides.find("\n\n", at + 1), guides.size() - 2) + 2};
        if (number > id) place = std::min(place, at + 1);
    }
    return {place, place};
}

// Reads a guide: none when the file is damaged, and an empty one when there is no file.
std::optional<GuideInfo> ReadGuide(const std::filesystem::path& path) {
    const auto bytes = ReadFile(path);
    auto guide = bytes ? ReadGuideFile(*bytes) : GuideInfo();
    if (guide) guide->mText.Simplify();
    return guide;
}

// Changes the guide of a level. One that shares its text with others gets its own with the first change.
std::string ChangeGuide(int id, bool hasNewBoard, std::string& guides, std::string& shared) {
    const std::string name = LevelFiles::GetGuideName(id);
    const auto guide = ReadGuide(LevelFolder::GetPath(name)),
               built = ReadGuide(Assets::Find(LevelFiles::ResPath + name));
    if (!guide) return name + ": the file is damaged";
    // The build lights kinds of pieces, which may be gone from a new board. So there the cells count that the designer
    // has seen.
    const bool hasSameCells = !hasNewBoard && built && built->mCells == guide->mCells;
    if (hasSameCells && built->mText == guide->mText) return "";
    const bool isEmpty = guide->mText == GuideText();
    if (!isEmpty && LevelFolder::IsOfEvent(id)) return name + ": levels of events have no guides; empty its texts";
    if (!isEmpty && LevelGuide::HasLesson(id - 1))
        return name + ": the game teaches something of its own there; empty its texts";

    shared = "";
    const auto [begin, end] = FindGuide(guides, id);
    std::string head = guides.substr(begin, guides.find('\n', begin) - begin); // it may name kinds of piece
    if (!hasSameCells || begin == end) {
        head = name + (guide->mCells.empty() ? " none" : "");
        for (const CellPos cell : guide->mCells) head += fmt::format(" {},{}", cell.mX, cell.mY);
    }
    std::string missing;
    const std::string section = fmt::format("{}\n{}\n", head, WriteTexts(guide->mText, missing));
    if (!isEmpty && !missing.empty()) return fmt::format("{}: there is no text in{}", name, missing);
    guides.replace(begin, end - begin, isEmpty ? "" : section);
    return "";
}

// False when a file can't be written. In this order the game can be built even then, and the level be drawn again.
bool SaveDrawings(const std::string& name, const Drawings& drawings, const std::filesystem::path& levels) {
    for (const auto& [file, level] : drawings.following)
        if (!WriteFile(LevelFolder::GetPath(file), WriteLevelFile(level))) return false;
    if (!SaveDrawing(levels / (name + ".txt"), drawings.own)) return false;

    std::error_code error;
    for (const auto& entry : std::filesystem::directory_iterator(levels, error)) { // deleted or renamed ones
        const std::string old = entry.path().stem();
        if (old.starts_with(name + "_") && !drawings.easier.contains(std::atoi(old.c_str() + name.size() + 1)))
            std::filesystem::remove(entry, error);
    }
    for (const auto& [fails, drawing] : drawings.easier)
        if (!SaveDrawing(levels / fmt::format("{}_{}.txt", name, fails), drawing)) return false;
    return !error;
}

} // namespace

std::string BringIntoGame(int id, const std::filesystem::path& levels) {
    const std::string name = fmt::format("{:04}", id);
    Drawings drawings;
    std::string fault = DrawAll(id, drawings);
    if (!fault.empty()) return fault;

    const std::string drawnBefore = ReadFile(levels / (name + ".txt")).value_or("");
    const bool hasNewBoard = !LightSameCells(drawnBefore, drawings.own);
    std::string shared = hasNewBoard ? "" : ReadLevelNotes(drawnBefore).guide;
    std::string guides =
        ReadFile(levels / "guides.txt").value_or("") + '\n'; // an empty line ends each, the last one too
    const std::string before = guides;
    fault = ChangeGuide(id, hasNewBoard, guides, shared);
    if (!fault.empty()) return fault;
    if (!shared.empty()) drawings.own.insert(drawings.own.find("moves "), "guide " + shared + '\n');

    // The guide first: with only the new board, the build may stop, or take the guide from the game and the editor.
    const bool isSaved =
        (guides == before || WriteFile(levels / "guides.txt", std::string_view(guides).substr(0, guides.size() - 1))) &&
        SaveDrawings(name, drawings, levels);
    return isSaved ? "" : fmt::format("{} can't be written", levels.string());
}

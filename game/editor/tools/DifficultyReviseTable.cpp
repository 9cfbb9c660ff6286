// An easier file has the number of fails at the end of its name.
#include "game/editor/tools/DifficultyReviseTable.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "game/app/Only.h"
#include "game/app/levels/LevelFiles.h"
#include "game/editor/LevelFolder.h"

#include <fmt/format.h>

#include <algorithm>

DifficultyReviseTable& DifficultyReviseTable::GetInstance() { return Only<DifficultyReviseTable>(); }

void DifficultyReviseTable::Load() {
    mEntries.clear();
    for (const std::filesystem::path& file : LevelFolder::List(LevelFiles::levelPrefix)) {
        const std::string name = file.stem();
        const auto numbers = Split(std::string_view(name).substr(LevelFiles::levelPrefix.size()), '_');
        const auto id = ParseInt(numbers[0]), fails = numbers.size() > 1 ? ParseInt(numbers[1]) : 0;
        if (id && fails && numbers.size() <= 2) mEntries.push_back({*id, *fails, file, file.filename()});
    }
    std::ranges::stable_sort(
        mEntries, {}, [](const DifficultyReviseInfo& entry) { return std::pair(entry.mLevelId, entry.mFailCount); });
}

bool DifficultyReviseTable::Save() const {
    std::string text = "\xEF\xBB\xBF";
    for (const DifficultyReviseInfo& entry : mEntries)
        if (entry.mFailCount > 0) text += fmt::format("{},{}\r\n", entry.mLevelId, entry.mFailCount);
    return WriteFile(EditorModeSwitch::GetLevelFileDirectory() + "difficulty_revise_txt.txt", text);
}

std::vector<DifficultyReviseInfo> DifficultyReviseTable::GetVariants(int levelId) const {
    std::vector<DifficultyReviseInfo> variants;
    std::ranges::copy_if(mEntries, std::back_inserter(variants),
                         [=](const DifficultyReviseInfo& entry) { return entry.mLevelId == levelId; });
    return variants;
}

std::string DifficultyReviseTable::AddVariant(int levelId, int fails) {
    if (fails <= 0) return "an easier file needs a number of fails";
    const std::filesystem::path source = LevelFolder::GetPath(LevelFiles::GetLevelName(levelId));
    const std::filesystem::path target = LevelFolder::GetPath(LevelFiles::GetLevelName(levelId, fails));
    const auto bytes = ReadFile(source);
    if (!bytes) return "there is no file " + source.string();
    if (std::filesystem::exists(target)) return "there is already a file " + target.string();
    return WriteFile(target, *bytes) ? "" : target.string() + " can't be written";
}

bool DifficultyReviseTable::RenameVariant(DifficultyReviseInfo& variant, int fails) {
    const std::filesystem::path target = LevelFolder::GetPath(LevelFiles::GetLevelName(variant.mLevelId, fails));
    if (fails <= 0 || std::filesystem::exists(target)) return false;
    std::error_code error;
    std::filesystem::rename(variant.mFilePath, target, error);
    if (!error) variant = {variant.mLevelId, fails, target, target.filename()};
    return !error;
}

void DifficultyReviseTable::DeleteVariant(const DifficultyReviseInfo& variant) {
    std::error_code error;
    std::filesystem::remove(variant.mFilePath, error);
    if (error) LogError("{} can't be deleted: {}", variant.mFilePath, error.message());
}

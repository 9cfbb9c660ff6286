// Each line of both tables is the number of a level, a comma and a value.
#include "game/app/levels/LevelTables.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "game/app/GameLog.h"
#include "game/app/levels/LevelFiles.h"

#include <algorithm>

static constexpr const char* variantsFile = "difficulty_revise_txt.txt";
static constexpr const char* hardnessFile = "level_hard_txt.txt";

static std::string ReadText(const std::string& name) {
    if (!EditorModeSwitch::IsEditorMode) return Assets::Read(LevelFiles::ResPath + name).value_or("");
    const std::optional<std::string> text = ReadFile(EditorModeSwitch::GetLevelFileDirectory() + name);
    if (!text) GameLog::Log("the editor has no {}", name);
    return text.value_or("");
}

template <class Take>
static void ReadTable(const char* name, std::vector<LevelInfo>& levels, const Take& take) {
    const std::string text = ReadText(name);
    std::string_view rest = text;
    if (rest.starts_with("\xEF\xBB\xBF")) rest.remove_prefix(3);
    for (const std::string_view line : Split(rest, '\n')) {
        if (line.empty() || line == "\r") continue;
        const std::vector<std::string_view> columns = Split(line, ',');
        const auto level = ParseInt(columns[0]);
        const auto value = columns.size() == 2 ? ParseInt(columns[1]) : std::nullopt;
        if (level && value && *level >= 1 && *level <= int(levels.size())) take(levels[*level - 1], *value);
        else LogError("{}: '{}' isn't a level and a value", name, line);
    }
}

void LevelTables::ReadVariants(std::vector<LevelInfo>& levels) {
    for (LevelInfo& level : levels) level.mVariantThresholds.clear();
    ReadTable(variantsFile, levels, [](LevelInfo& level, int fails) { level.mVariantThresholds.push_back(fails); });
}

void LevelTables::ReadHardness(std::vector<LevelInfo>& levels) {
    ReadTable(hardnessFile, levels, [](LevelInfo& level, int hardness) {
        level.mDifficulty = LevelDifficulty(std::clamp(hardness, 0, int(LevelDifficulty::veryHard)));
    });
}

bool LevelTables::WriteHardness(const std::vector<LevelInfo>& levels) {
    std::string text;
    for (const LevelInfo& level : levels)
        if (level.mDifficulty != LevelDifficulty::normal)
            text += fmt::format("{},{}\r\n", level.mIndex + 1, int(level.mDifficulty));
    return WriteFile(EditorModeSwitch::GetLevelFileDirectory() + hardnessFile, text);
}

void LevelTables::CheckFiles(const std::vector<LevelInfo>& levels) {
    const auto check = [](const std::string& name) {
        if (!LevelFiles::Has(name)) LogError("there is no level file {}", name);
    };
    for (const LevelInfo& level : levels) {
        check(level.mFileName);
        for (const int fails : level.mVariantThresholds) check(fmt::format("{}_{}", level.mFileName, fails));
    }
}

// Finds and reads level files and guide files by their names. The level tools work on files of their own, in a folder
// beside the game's data.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

struct EditorModeSwitch {
    static inline bool IsEditorMode = false;
    static inline std::string dataPath = "build/data"; // of the running game
    static std::string GetLevelFileDirectory();

    // From now on levels come from a folder within this one.
    static void Enter(const std::filesystem::path& projectFolder);
};

namespace LevelFiles {

inline const std::string ResPath = "LevelData/"; // where the levels lie among the assets
inline constexpr std::string_view levelPrefix = "qv_level_", guidePrefix = "guide_"; // of their names

std::string GetLevelName(int number, int fails = 0); // qv_level_0031_5 is for players who failed level 31 five times
std::string GetGuideName(int number);                // guide_0031

bool Has(const std::string& name);
std::optional<std::string> Read(const std::string& name); // none, and a line in the log, when it isn't there

} // namespace LevelFiles

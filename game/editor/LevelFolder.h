// Finds the files that the level tools work on.
#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace LevelFolder {

int GetLevelId(const std::string& name);                            // of qv_level_0031, or 0
inline bool IsOfEvent(int id) { return id > 10000 && id <= 20000; } // those have neither guides nor easier files

std::filesystem::path GetPath(const std::string& name);        // of a level or a guide in the editor's folder
std::filesystem::path GetProjectPath(const std::string& name); // beside that folder, for what the tools make

// All files whose name begins like this, in the order of their names: those of the editor, or outside editor mode the
// game's own.
std::vector<std::filesystem::path> List(std::string_view prefix);

} // namespace LevelFolder

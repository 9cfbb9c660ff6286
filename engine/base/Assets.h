// Files that come with the game, found by a path such as "texts/Language.txt".
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace Assets {

// Folders to look in, the first that has a file wins. By default: what the build made, then the sources.
std::vector<std::filesystem::path>& GetRoots();

// Where templates lie: while developing beside their classes.
std::filesystem::path GetTemplateFolder();

std::filesystem::path Find(const std::string& path); // empty when there is no such file

// The whole file; none, and a line in the log, when it can't be read.
std::optional<std::string> Read(const std::string& path);

} // namespace Assets

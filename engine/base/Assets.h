// Finds and reads the files that come with the game, by paths such as "texts/Language.txt".
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace Assets {

// The folders to look in; the first that has a file wins. By default: what the build made, then the sources.
std::vector<std::filesystem::path>& GetRoots();

// The folder of all templates. While developing this is the source folder, where they lie beside their classes.
std::filesystem::path GetTemplateFolder();

std::filesystem::path Find(const std::string& path); // empty when there is no such file

// Reads the whole file. Gives none, and a line in the log, when it can't be read.
std::optional<std::string> Read(const std::string& path);

} // namespace Assets

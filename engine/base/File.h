// Reads and writes files anywhere on the disk. Those that come with the game are found by Assets.
#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

std::optional<std::string> ReadFile(const std::filesystem::path& path); // the whole file; none when it can't be opened

// Makes the folder, too, when it is missing. An older file stays whole until the new one is. Returns false, with a line
// in the log, when the file can't be written.
bool WriteFile(const std::filesystem::path& path, std::string_view bytes);

// A number by which two files can be compared. It is the same on every machine.
std::uint32_t GetChecksum(std::string_view bytes);

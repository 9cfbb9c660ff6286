// Byte for byte, whatever is in it.
#include "engine/File.h"

#include <fstream>
#include <iterator>

std::optional<std::string> ReadFile(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return std::nullopt;
    return std::string(std::istreambuf_iterator(file), {});
}

#include "engine/base/File.h"

#include "engine/base/Log.h"

#include <fstream>
#include <iterator>

std::optional<std::string> ReadFile(const std::filesystem::path& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return std::nullopt;
    std::error_code error;
    const std::uintmax_t size = std::filesystem::file_size(path, error);
    std::string bytes(error ? 0 : size, 0); // at once: byte by byte takes twice as long
    file.read(bytes.data(), std::streamsize(bytes.size()));
    bytes.resize(std::size_t(file.gcount()));
    bytes.append(std::istreambuf_iterator(file), {}); // a pipe has no size
    return bytes;
}

bool WriteFile(const std::filesystem::path& path, std::string_view bytes) {
    std::error_code error;
    if (path.has_parent_path()) std::filesystem::create_directories(path.parent_path(), error);
    const std::filesystem::path beside = path.string() + ".new";
    std::ofstream file(beside, std::ios::binary);
    file << bytes;
    file.close();
    if (file) std::filesystem::rename(beside, path, error);
    if (file && !error) return true;
    LogError("{} can't be written", path.string());
    std::filesystem::remove(beside, error);
    return false;
}

std::uint32_t GetChecksum(std::string_view bytes) {
    std::uint32_t sum = 2166136261;
    for (const char byte : bytes) sum = (sum ^ std::uint8_t(byte)) * 16777619;
    return sum;
}

#include "tests/damage/Reader.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"

#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <cstdlib>
#include <fstream>

namespace fs = std::filesystem;

void Demand(bool holds, const std::string& promise) {
    if (holds) return;
    fmt::print(stderr, "SUMMARY: it doesn't hold that {}\n", promise);
    std::abort();
}

std::vector<std::string> ReadExamples(const fs::path& folder, const std::string& begin, std::size_t most) {
    std::vector<fs::path> files;
    for (const fs::path& root : Assets::GetRoots()) {
        std::error_code none;
        for (const auto& entry : fs::directory_iterator(root / folder, none))
            if (entry.is_regular_file() && entry.path().filename().string().starts_with(begin)) files.push_back(entry);
    }
    std::ranges::sort(files, {}, [](const fs::path& file) { return fs::file_size(file); });
    std::vector<std::string> examples;
    for (const fs::path& file : files)
        if (examples.size() < most) examples.push_back(ReadFile(file).value());
    return examples;
}

static fs::path GetFolder(int process) {
    const fs::path memory = "/dev/shm"; // a disk would take most of the time
    return (fs::exists(memory) ? memory : fs::temp_directory_path()) / ("damage" + std::to_string(process));
}

fs::path WriteAsset(const fs::path& name, std::string_view bytes) {
    const fs::path folder = GetFolder(getpid()), path = folder / name;
    std::vector<fs::path>& roots = Assets::GetRoots();
    if (roots.front() != folder) roots.insert(roots.begin(), folder);
    fs::create_directories(path.parent_path());
    std::ofstream(path, std::ios::binary).write(bytes.data(), std::streamsize(bytes.size()));
    return path;
}

void RemoveAssets(int process) { fs::remove_all(GetFolder(process)); }

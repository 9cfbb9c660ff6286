#include "engine/base/Assets.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"

namespace Assets {

static std::filesystem::path GetBuiltFolder() {
    std::error_code none;
    return std::filesystem::read_symlink("/proc/self/exe", none).parent_path() / "assets";
}

std::vector<std::filesystem::path>& GetRoots() {
    static std::vector<std::filesystem::path> roots{
        GetBuiltFolder(),
#ifdef SOURCE_FOLDER
        std::filesystem::path(SOURCE_FOLDER) / "assets",
#endif
    };
    return roots;
}

std::filesystem::path GetTemplateFolder() {
#ifdef SOURCE_FOLDER
    return std::filesystem::path(SOURCE_FOLDER) / "game";
#else
    return GetBuiltFolder() / "templates";
#endif
}

std::filesystem::path Find(const std::string& path) {
    std::error_code none;
    for (const auto& root : GetRoots())
        if (std::filesystem::is_regular_file(root / path, none)) return root / path;
    return {};
}

std::optional<std::string> Read(const std::string& path) {
    std::optional<std::string> text = ReadFile(Find(path));
    if (!text) LogError("there is no {} among the assets", path);
    return text;
}

} // namespace Assets

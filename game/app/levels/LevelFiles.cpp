#include "game/app/levels/LevelFiles.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"
#include "engine/base/Log.h"

#include <fmt/format.h>

std::string EditorModeSwitch::GetLevelFileDirectory() {
    return dataPath.substr(0, dataPath.rfind('/')) + "/LevelFile/";
}

void EditorModeSwitch::Enter(const std::filesystem::path& projectFolder) {
    IsEditorMode = true;
    dataPath = (projectFolder / "data").string();
    std::error_code error;
    std::filesystem::create_directories(GetLevelFileDirectory(), error);
    if (error) LogError("{} can't be made: {}", GetLevelFileDirectory(), error.message());
}

std::string LevelFiles::GetLevelName(int number, int fails) {
    return fmt::format("{}{:04}", levelPrefix, number) + (fails == 0 ? "" : fmt::format("_{}", fails));
}

std::string LevelFiles::GetGuideName(int number) { return fmt::format("{}{:04}", guidePrefix, number); }

static std::string GetPath(const std::string& name) {
    if (EditorModeSwitch::IsEditorMode) return EditorModeSwitch::GetLevelFileDirectory() + name + ".bytes";
    return Assets::Find(LevelFiles::ResPath + name).string();
}

bool LevelFiles::Has(const std::string& name) {
    const std::string path = GetPath(name);
    return !path.empty() && std::filesystem::exists(path);
}

std::optional<std::string> LevelFiles::Read(const std::string& name) {
    std::optional<std::string> bytes = ReadFile(GetPath(name));
    if (!bytes) LogError("文件不存在：{}", name);
    return bytes;
}

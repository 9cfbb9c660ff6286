// Where the files lie.
#include "game/app/LevelFiles.h"

#include "engine/Assets.h"
#include "engine/File.h"
#include "engine/Log.h"

#include <filesystem>

std::string EditorModeSwitch::GetLevelFileDirectory() {
    return dataPath.substr(0, dataPath.rfind('/')) + "/LevelFile/";
}

void EditorModeSwitch::Enter(const std::filesystem::path& projectFolder) {
    IsEditorMode = true;
    dataPath = (projectFolder / "data").string();
    const std::filesystem::path folder = GetLevelFileDirectory();
    std::error_code error;
    if (std::filesystem::exists(folder, error) || !std::filesystem::create_directories(folder, error)) {
        if (error) LogError("{} can't be made: {}", folder.string(), error.message());
        return;
    }
    const auto own = Assets::Find(LevelFiles::ResPath + "level_hard_txt.txt").parent_path();
    for (const auto& entry : std::filesystem::directory_iterator(own, error)) {
        const std::string name = entry.path().filename();
        if (entry.path().extension() != ".stamp")
            std::filesystem::copy_file(entry, folder / (name + (name.ends_with(".txt") ? "" : ".bytes")), error);
        if (error) return LogError("{} can't be copied: {}", name, error.message());
    }
}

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
    if (!bytes) LogError("there is no level file {}", name);
    return bytes;
}

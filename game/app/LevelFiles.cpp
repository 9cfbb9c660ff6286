// Where the files lie.
#include "game/app/LevelFiles.h"

#include "engine/Assets.h"
#include "engine/File.h"
#include "engine/Log.h"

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

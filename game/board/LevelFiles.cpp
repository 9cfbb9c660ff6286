// Where the files lie.
#include "game/board/LevelFiles.h"

#include "engine/Assets.h"
#include "engine/File.h"
#include "engine/Log.h"
#include "game/board/GamePlay.h"

#include <filesystem>

std::string EditorModeSwitch::GetLevelFileDirectory() {
    return dataPath.substr(0, dataPath.rfind('/')) + "/LevelFile/";
}

static std::string GetPath(const std::string& name) {
    if (EditorModeSwitch::IsEditorMode) return EditorModeSwitch::GetLevelFileDirectory() + name + ".bytes";
    return Assets::Find(GamePlay::ResPath + name).string();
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

// The folder is read anew each time, because designers also change its files by hand.
#include "game/editor/LevelFolder.h"

#include "engine/base/Assets.h"
#include "engine/base/Strings.h"
#include "game/app/levels/LevelFiles.h"

#include <algorithm>

int LevelFolder::GetLevelId(const std::string& name) {
    constexpr std::string_view prefix = LevelFiles::levelPrefix;
    return name.starts_with(prefix) ? ParseInt(std::string_view(name).substr(prefix.size())).value_or(0) : 0;
}

std::filesystem::path LevelFolder::GetPath(const std::string& name) {
    return EditorModeSwitch::GetLevelFileDirectory() + name + ".bytes";
}

std::filesystem::path LevelFolder::GetProjectPath(const std::string& name) {
    return std::filesystem::path(EditorModeSwitch::GetLevelFileDirectory()).parent_path().parent_path() / name;
}

std::vector<std::filesystem::path> LevelFolder::List(std::string_view prefix) {
    const bool isEdited = EditorModeSwitch::IsEditorMode;
    const std::filesystem::path folder = isEdited
                                             ? std::filesystem::path(EditorModeSwitch::GetLevelFileDirectory())
                                             : Assets::Find(LevelFiles::ResPath + "level_hard_txt.txt").parent_path();
    std::vector<std::filesystem::path> files;
    std::error_code error; // without the folder there are none
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, error))
        if (entry.path().extension() == (isEdited ? ".bytes" : "") &&
            entry.path().filename().string().starts_with(prefix))
            files.push_back(entry.path());

    // Of files with the same name, the one in the folder furthest up counts; the others are copies.
    std::ranges::sort(files, {}, [](const std::filesystem::path& file) {
        return std::pair(file.stem().string(), std::distance(file.begin(), file.end()));
    });
    const auto copies = std::ranges::unique(files, {}, [](const std::filesystem::path& file) { return file.stem(); });
    files.erase(copies.begin(), copies.end());
    return files;
}

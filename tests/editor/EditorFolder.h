// A folder of levels of its own for a test, in editor mode.
#pragma once

#include "engine/base/File.h"
#include "game/app/levels/LevelFiles.h"
#include "game/board/level/LevelText.h"
#include "game/editor/LevelFolder.h"

#include <gtest/gtest.h>
#include <unistd.h>

class EditorFolder : public testing::Test {
protected:
    EditorFolder() {
        std::filesystem::create_directories(folder / "LevelFile");
        EditorModeSwitch::Enter(folder);
    }
    ~EditorFolder() override {
        EditorModeSwitch::IsEditorMode = false;
        EditorModeSwitch::dataPath = before;
        std::filesystem::remove_all(folder);
    }

    static void Save(const std::string& name, const LevelFile& level) {
        WriteFile(LevelFolder::GetPath(name), WriteLevelFile(level));
    }
    std::string Read(const std::string& name) const { return ReadFile(folder / name).value_or("(missing)"); }

    const std::filesystem::path folder = testing::TempDir() + "editor" + std::to_string(getpid());
    const std::string before = EditorModeSwitch::dataPath;
};

// The panels make room meanwhile.
#include "game/editor/tools/LevelScreenshotManager.h"

#include "engine/Host.h"
#include "engine/Png.h"
#include "game/app/LevelFiles.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/board/BoardSpace.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/board/LevelEditorManager.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(LevelScreenshotManager);

ENTER(LevelScreenshotManager, SavePicture);

Rect LevelScreenshotManager::GetCaptureRect(Vec2 screen) {
    const float width = std::min(screen.y * 0.5625f, screen.x);
    return {{(screen.x - width) / 2, 0}, {(screen.x + width) / 2, screen.y}};
}

bool LevelScreenshotManager::SavePicture(const std::string& file) {
    const Pixels screen = Host::GetInstance().TakePicture();
    const Rect part = GetCaptureRect({float(screen.width), float(screen.height)});
    const int left = int(part.min.x);
    Pixels picture{int(part.Size().x), screen.height, {}};
    for (int y = 0; y < screen.height; ++y) {
        const auto row = screen.rgba.begin() + std::ptrdiff_t(4) * (y * screen.width + left);
        picture.rgba.insert(picture.rgba.end(), row, row + std::ptrdiff_t(4) * picture.width);
    }
    std::error_code error;
    std::filesystem::create_directories(std::filesystem::path(file).parent_path(), error);
    return SavePng(file, picture);
}

void LevelScreenshotManager::StartShots() {
    if (!sInstance) return;
    sInstance->StopRoutines();
    sInstance->ListLevelFiles();
    sInstance->ShootAll();
}

void LevelScreenshotManager::ListLevelFiles() {
    mLevelPaths.clear();
    if (EditorModeSwitch::IsEditorMode) mLevelPaths = LevelFolder::List(LevelFolder::levels);
}

Routine LevelScreenshotManager::ShootAll() {
    Object& panels = PanelHelper::GetInstance()->GetObject();
    panels.SetActive(false);
    int failed = 0;
    while (mNextIndex < mLevelPaths.size()) {
        const std::string name = mLevelPaths[mNextIndex++].stem();
        if (!LevelEditorManager::GetInstance()->LoadLevelFile(name)) {
            ++failed;
            continue;
        }
        FitCamera();
        co_await EndOfTick;
        failed += !SavePicture(LevelFolder::GetProjectPath("ScreenshotPicture_Editor/" + name + ".png").string());
        co_await NextTick;
    }
    panels.SetActive(true);
    SimpleInfoTipWindow::Open(failed > 0 ? fmt::format("截图结束，失败：{}", failed) : "截图结束");
    onFinished();
}

// All rows of the level, those that wait too.
void LevelScreenshotManager::FitCamera() {
    const EditorLevelInfo& level = LevelEditorManager::GetInstance()->mEditorLevelInfo;
    Camera& camera = LevelEditorManager::GetInstance()->GetCamera();
    const int span = level.mContentMaxY - level.mContentMinY;
    camera.LookAt({camera.GetPoint().x, float(level.mContentMinY + level.mContentMaxY) / 2 * cellSize + cellSize / 2});
    camera.SetSize(span > 14 ? float(span) / 2 : 7);
}

// The panels are seen all the time, because one of them tells how far it is, but they aren't in the pictures.
#include "game/editor/tools/LevelScreenshotManager.h"

#include "engine/host/Host.h"
#include "engine/picture/Group.h"
#include "engine/render/Png.h"
#include "game/app/GameLog.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/records/BoardSpace.h"
#include "game/editor/LevelFolder.h"
#include "game/editor/board/LevelEditorManager.h"

#include <algorithm>

COMPONENT(LevelScreenshotManager);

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

static void SaveBoard(const std::string& name) {
    Group& panels = PanelHelper::GetInstance()->GetObject().GetOrAdd<Group>();
    panels.alpha = 0;
    const std::filesystem::path file = LevelFolder::GetProjectPath("ScreenshotPicture_Editor/" + name + ".png");
    LevelScreenshotManager::SavePicture(file.string());
    panels.alpha = 1;
    GameLog::Log("仅在编辑器上输出，正在截图：{}", name);
}

// Keeps what the designer was looking at, to show it again afterwards.
struct EditorView {
    EditorBoard board = *LevelEditorManager::GetInstance();
    Vec2 point = LevelEditorManager::GetInstance()->GetCamera().GetPoint();
    float size = LevelEditorManager::GetInstance()->GetCamera().GetSize();

    void GiveBack() const {
        LevelEditorManager& editor = *LevelEditorManager::GetInstance();
        static_cast<EditorBoard&>(editor) = board;
        editor.GetCamera().SetSize(size);
        editor.GetCamera().LookAt(point);
        editor.OnEdited();
    }
};

void LevelScreenshotManager::StartShots() {
    if (!sInstance || sInstance->mIsShooting) return;
    sInstance->ListLevelFiles();
    sInstance->ShootAll();
}

void LevelScreenshotManager::ListLevelFiles() {
    mLevelPaths.clear();
    if (EditorModeSwitch::IsEditorMode) mLevelPaths = LevelFolder::List(LevelFiles::levelPrefix);
    GameLog::Log("仅在编辑器上输出，关卡文件数量：{}", mLevelPaths.size());
}

Routine LevelScreenshotManager::ShootAll() {
    const EditorView before;
    mIsShooting = true;
    while (mIsShooting && mNextIndex < mLevelPaths.size()) {
        const std::string name = mLevelPaths[mNextIndex++].stem();
        const bool isLoaded = LevelEditorManager::GetInstance()->LoadLevelFile(name);
        FitCamera();
        co_await NextTick; // the board is drawn anew
        co_await NextTick;
        if (isLoaded) SaveBoard(name);
    }
    mIsShooting = false;
    GameLog::Log("仅在编辑器上输出，截图结束");
    before.GiveBack();
}

// Shows all rows of the level, also those that wait.
void LevelScreenshotManager::FitCamera() {
    const EditorLevelInfo& level = LevelEditorManager::GetInstance()->mEditorLevelInfo;
    Camera& camera = LevelEditorManager::GetInstance()->GetCamera();
    const int span = level.mContentMaxY - level.mContentMinY;
    camera.LookAt({camera.GetPoint().x, float(level.mContentMinY + level.mContentMaxY) / 2 * cellSize + cellSize / 2});
    camera.SetSize(span > 14 ? float(span) / 2 : 7);
}

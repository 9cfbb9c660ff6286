// Pictures of all levels take minutes. After a stop, they go on later with the next one.
#include "game/editor/dialogs/EditorScreenshotWindow.h"

#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/tools/LevelScreenshotManager.h"

#include <fmt/format.h>

COMPONENT(EditorScreenshotWindow);

void EditorScreenshotWindow::OnStarted() {
    OnClick(mButtonOne, {this, [] { LevelScreenshotManager::GetInstance()->ShootOne(); }});
    OnClick(mButtonAll, {this, &LevelScreenshotManager::StartShots});
    OnClick(mButtonStop, {this, [] { LevelScreenshotManager::GetInstance()->Stop(); }});
    OnClick(mButtonClose, {this, [] { PanelHelper::Close("EditorScreenshotWindow"); }});
}

void EditorScreenshotWindow::OnUpdate() {
    const LevelScreenshotManager* const shots = LevelScreenshotManager::GetInstance();
    if (!shots) return;
    mChoice->SetActive(!shots->IsShooting());
    mButtonStop->SetActive(shots->IsShooting());
    mTextProgress->text = shots->GetCount() == 0 ? "图片保存在 ScreenshotPicture_Editor"
                                                 : fmt::format("{} / {}", shots->GetTaken(), shots->GetCount());
}

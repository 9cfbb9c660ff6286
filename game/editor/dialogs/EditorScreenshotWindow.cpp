// Pictures of all levels take minutes. After a stop, they go on later with the next one.
#include "game/editor/dialogs/EditorScreenshotWindow.h"

#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/tools/LevelScreenshotManager.h"

#include <fmt/format.h>

COMPONENT(EditorScreenshotWindow);

void EditorScreenshotWindow::OnStarted() {
    OnClick(mButtonStop, {this, [] { LevelScreenshotManager::GetInstance()->Stop(); }});
}

void EditorScreenshotWindow::OnShown() { LevelScreenshotManager::StartShots(); }

void EditorScreenshotWindow::OnUpdate() {
    const LevelScreenshotManager* const shots = LevelScreenshotManager::GetInstance();
    if (!shots) return;
    mTextProgress->text = fmt::format("{} / {}", shots->GetTaken(), shots->GetCount());
    if (!shots->IsShooting()) PanelHelper::Close("EditorScreenshotWindow");
}

#include "game/editor/dialogs/EditorPauseWindow.h"

#include "game/app/loading/LevelManager.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/PanelHelper.h"
#include "game/editor/tools/LevelScreenshotManager.h"
#include "game/levelflow/play/GameWindow.h"
#include "game/levelflow/play/QuitConfirmWindow.h"

COMPONENT(EditorPauseWindow);

void EditorPauseWindow::OnStarted() {
    const auto listen = [this](Object* button, auto act) {
        OnClick(button, {this, [act] {
                             PanelHelper::Close("EditorPauseWindow");
                             act();
                         }});
    };
    listen(mButtonClose, [] {});
    listen(mButtonToMain, [] { LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main); });
    listen(mButtonToEditor, [] { LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Editor); });
    listen(mButtonScreenShot, [] { GameWindow::GetInstance()->StartScreenshots(LevelScreenshotManager::SavePicture); });
    listen(mButtonRePlay, [] { QuitConfirmWindow::OpenBeforeReplay(); });
}

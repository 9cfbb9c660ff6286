// The preview of the level that the player has reached, and what follows a level that was left.
#include "engine/scene/Object.h"
#include "game/app/developer/WindowSample.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/levelflow/play/QuitConfirmWindow.h"
#include "game/levelflow/start/LevelPreviewWindow.h"

static const WindowSample preview("LevelPreviewWindow", [](Object& window) {
    ProgressManager& progress = ProgressManager::GetInstance();
    if (LevelInfo* const level = progress.GetLevel(progress.mCurrentLevel))
        window.Get<LevelPreviewWindow>()->SetLevel(*level);
});

static const WindowSample quit("QuitConfirmWindow", [](Object& window) {
    window.Get<QuitConfirmWindow>()->SetQuitAction({&window, [] { PanelHelper::Open("ReplayWindow"); }});
});

// The preview of the level that the player has reached.
#include "engine/Object.h"
#include "game/app/ProgressManager.h"
#include "game/app/developer/WindowSample.h"
#include "game/levelflow/LevelPreviewWindow.h"

static const WindowSample preview("LevelPreviewWindow", [](Object& window) {
    ProgressManager& progress = ProgressManager::GetInstance();
    if (LevelInfo* const level = progress.GetLevel(progress.mCurrentLevel))
        window.Get<LevelPreviewWindow>()->SetLevel(*level);
});

// Tells the player that a level's file is missing or damaged, and leads him back to the map.
#include "engine/scene/Object.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/Outside.h"

static const Handler refusing(onLevelRefused, [] {
    PanelHelper::Open("LevelRefusedWindow", [](Object& window) {
        window.Get<BaseWindow>()->SetOnClosed(
            {&window, [] { LevelManager::SwitchScene(SceneType::level_GamePlay, SceneType::level_Main); }});
    });
});

// Tells the player that a level's file is missing or damaged, and leads him back to the map.
#include "engine/scene/Object.h"
#include "game/app/Named.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"

static const Entry refused("GamePlay.OnLevelRefused", [] {
    PanelHelper::Open("LevelRefusedWindow", [](Object& window) {
        window.Get<BaseWindow>()->SetOnClosed(
            {&window, [] { LevelManager::SwitchScene(SceneType::level_GamePlay, LevelManager::GetWayBack()); }});
    });
});

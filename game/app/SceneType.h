// The scenes. Each template of a scene has the name of its value.
#pragma once

enum class SceneType {
    level_Init,    // boot
    level_Loading, // the overlay that hides a change of scene
    level_Main,    // the map
    level_GamePlay,
    level_SmallGame,
    level_Editor,
};

// Names the scenes, and the templates that they are made from.
#pragma once

enum class SceneType {
    level_Init,    // boot
    level_Loading, // the overlay that hides a change of scene
    level_Main,    // the map
    level_GamePlay,
    level_SmallGame,
    level_Editor,
};

constexpr const char* GetTemplateName(SceneType scene) {
    constexpr const char* names[] = {"LoadScene", "LoadingScene",   "MapScene",
                                     "GameScene", "SmallGameScene", "EditorScene"};
    return names[int(scene)];
}

// Leads from one scene to another, behind the loading overlay. It is made by the first scene, and lives until the game
// ends.
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include "game/app/loading/SceneType.h"

#include <optional>

class LevelManager : public Component {
public:
    // While a switch is going on, asking for the same scene changes nothing, and another one has to wait for its turn.
    static void SwitchScene(SceneType from, SceneType to);

    static SceneType GetFromScene() { return sInstance ? sInstance->mFromScene : SceneType::level_Init; }
    static SceneType GetToScene() { return sInstance ? sInstance->mToScene : SceneType::level_Init; }
    static void SetToScene(SceneType scene);
    static bool IsReturningToMap();                                        // from a level
    static bool IsLeaving() { return sInstance && sInstance->mIsLeaving; } // what opens now goes with the old scene

private:
    void OnCreated() override { sInstance = this; }
    Routine Switch();

    static inline Ref<LevelManager> sInstance;

    SceneType mFromScene = SceneType::level_Init, mToScene = SceneType::level_Init;
    bool mIsSwitching = false, mIsLeaving = false;
    std::optional<SceneType> mNextScene;
};

#include "game/app/loading/LevelManager.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/decor/Seasons.h"
#include "game/app/loading/LoadingWindow.h"
#include "game/app/loading/StopwatchLog.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/texts/LanguageManager.h"

COMPONENT(LevelManager);

void LevelManager::SetToScene(SceneType scene) {
    if (sInstance) sInstance->mToScene = scene;
}

bool LevelManager::IsReturningToMap() {
    return GetFromScene() == SceneType::level_GamePlay && GetToScene() == SceneType::level_Main;
}

void LevelManager::SwitchScene(SceneType from, SceneType to) {
    if (!sInstance) return;
    if (sInstance->mIsSwitching) {
        if (to != sInstance->mToScene) sInstance->mNextScene = to;
        return;
    }
    LanguageManager::GetInstance().onLanguageChanged.Clear();
    PlayerDataManager::GetInstance().mAc_Refresh.Clear();
    PlayerDataManager::GetInstance().onBought.Clear();
    Seasons::onChanged.Clear();
    sInstance->mFromScene = from;
    sInstance->mToScene = to;
    sInstance->Switch();
}

Routine LevelManager::Switch() {
    Scenes& scenes = GetWorld().GetScenes();
    mIsSwitching = mIsLeaving = true;
    StopwatchLog::GetInstance().Start();
    scenes.Load(GetTemplateName(SceneType::level_Loading), Scenes::Mode::OnTop);
    AudioManager::FadeOutMusic(1);
    co_await Seconds(1);
    scenes.Unload(GetTemplateName(mFromScene));
    AudioManager::StopMusic(); // a level may have begun its own while it was left
    co_await Seconds(0.1f);
    scenes.Load(GetTemplateName(mToScene), Scenes::Mode::Below);
    mIsLeaving = false;
    Texture::LoadBehindCover(GetWorld(), 0.1f);
    co_await Seconds(0.1f);
    if (LoadingWindow* const cover = LoadingWindow::GetInstance()) cover->Close();
    co_await Seconds(1.5f);
    scenes.Unload(GetTemplateName(SceneType::level_Loading));
    StopwatchLog::GetInstance().Mark("加载时间：");
    StopwatchLog::GetInstance().Print();
    mIsSwitching = false;
    const std::optional<SceneType> next = std::exchange(mNextScene, std::nullopt);
    if (next && *next != mToScene) SwitchScene(mToScene, *next);
}

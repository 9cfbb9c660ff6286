#include "game/app/boot/LoadScene.h"

#include "engine/picture/Group.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Tween.h"
#include "engine/scene/World.h"
#include "game/app/decor/Seasons.h"
#include "game/app/dialogs/PrivacyManager.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/LevelFiles.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/texts/LanguageManager.h"

#include <algorithm>

COMPONENT(LoadScene);

void LoadScene::OnCreated() {
    Seasons::DressUp();
    ScaleBackgrounds();
    ShowFestivalBackground();
    for (LoadingBackgroundSwitch* background : mIndependceSummerList) background->Refresh();
}

// The backgrounds are drawn for 960 x 1280, and cover every screen.
void LoadScene::ScaleBackgrounds() {
    const Vec2 size = GetObject().GetSize();
    const float scale = std::max(size.x / 960, size.y / 1280);
    for (Object* background : {mBg_Normal.Get(), mBG_Festival.Get(), mFigures.Get()})
        if (background) background->scale = {scale, scale};
}

void LoadScene::ShowFestivalBackground() {
    const bool isFestival = Seasons::IsOn(Season::spring);
    mBg_Normal->SetActive(!isFestival);
    mBG_Festival->SetActive(isFestival);
}

Routine LoadScene::BootRoutine() {
    co_await NextTick;
    SelfMaxSDK::GetInstance().InitSdk();
    while (NativeBridge::SdkReady < 1) co_await NextTick;

    NativeBridge::InitSDK();
    LanguageManager::GetInstance().Load();
    mTextLoading->Show("{Loading}");
    AskForConsent();
    while (mPrivacyUI->IsActive()) co_await NextTick;
    NativeBridge::LoadAds();
    co_await NextTick;

    StartManagers();
    LoadFirstScene();
    onFirstScene();
}

// Asks as long as the player hasn't accepted, if there is a policy to read.
void LoadScene::AskForConsent() {
    const bool hasPolicy = !NativeBridge::GetOnlineParam("privacy_policy").empty();
    mPrivacyUI->SetActive(hasPolicy && !PrivacyManager::GetInstance().HasAccepted());
}

void LoadScene::StartManagers() {
    onStart();
    const int level = GetReachedLevel();
    CurrentLevel::StandOnMap(level);
    NativeBridge::SetAdjustEventOnce("first_launch", "1_loadsuc_enter_lv");
    NativeBridge::SetLevel(level + 1);
    NativeBridge::ShowBanner();
    if (NativeBridge::IsAdsRemoved()) NativeBridge::RemoveBanner();
}

bool LoadScene::ShouldEnterFirstLevel() {
    return mEnterFirstLvWhileZero && NativeBridge::CanEnterFirstLevel() && GetReachedLevel() == 0;
}

// The next scene takes over when it is made and the bar is full, whichever comes last.
void LoadScene::LoadFirstScene() {
    const SceneType first = EditorModeSwitch::IsEditorMode ? SceneType::level_Editor
                            : ShouldEnterFirstLevel()      ? SceneType::level_GamePlay
                                                           : SceneType::level_Main;
    if (first == SceneType::level_GamePlay) CurrentLevel::mLevelInfo = ProgressManager::GetInstance().GetLevel(0);
    LevelManager::SetToScene(first);
    mSceneLoad = GetWorld().GetScenes().Load(GetTemplateName(first), Scenes::Mode::Alone, false);
    FillTo(mProgressFG, 1, 3, Ease::Linear).Then({this, &LoadScene::GiveWay});
}

// A picture of this scene fades away over the next one, before anything opens there.
void LoadScene::GiveWay() {
    mSceneLoad->mayShow = true;
    Object& picture = GetObject().CopyLooks(*GetObject().GetParent());
    picture.ignoresTaps = true;
    GetWorld().GetScenes().Keep(picture);
    constexpr float loading = 0.2f;
    Texture::LoadBehindCover(GetWorld(), loading);
    FadeTo(&picture.Add<Group>(), 0, 0.3f, Ease::InOutSine).Delay(loading).Then({&picture, [&picture] {
                                                                                     picture.Destroy();
                                                                                 }});
}

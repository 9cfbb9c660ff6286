// The first scene. It starts the platform and all managers behind a progress bar, and leads into the game.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Scenes.h"
#include "game/app/Hook.h"
#include "game/app/boot/LoadingBackgroundSwitch.h"
#include "game/app/widgets/Label.h"

inline Hook<void()> onStart;      // all managers load what was saved
inline Hook<void()> onFirstScene; // it is being made, and they have loaded

class LoadScene : public Component {
public:
    // A new player begins with level 1 instead of the map.
    static inline bool mEnterFirstLvWhileZero = true;
    static void DontEnterFirstLevel() { mEnterFirstLvWhileZero = false; }

private:
    PART(Object, mBg_Normal);
    PART(Object, mBG_Festival);
    PART(Object, mFigures); // what moves before them
    PARTS(LoadingBackgroundSwitch, mIndependceSummerList);
    PART(Image, mProgressFG);
    PART(Label, mTextLoading);
    PART(Object, mPrivacyUI);

    void OnCreated() override;
    void OnResized() override { ScaleBackgrounds(); }
    void ScaleBackgrounds();
    void ShowFestivalBackground();

    void OnStarted() override { BootRoutine(); }
    Routine BootRoutine();
    void AskForConsent();
    void StartManagers();
    void LoadFirstScene();
    void GiveWay();
    static bool ShouldEnterFirstLevel();

    std::shared_ptr<SceneLoad> mSceneLoad;
};

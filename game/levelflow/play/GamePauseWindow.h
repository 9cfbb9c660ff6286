// The pause menu of a level. It unfolds from the continue button: sound, music, and replay, which means giving up.
#pragma once

#include "engine/picture/Image.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/windows/BaseWindow.h"

class GamePauseWindow : public BaseWindow {
    PART(Object, mBG);
    PART(Image, mBlackBG);
    PART(Object, mImageBG);
    PART(Object, mRightBottom);
    PART(Object, mButtonRePlay);
    PART(Object, mButtonSound);
    PART(Object, mButtonMusic);
    PART(Object, mButtonContinue);

    void OnCreated() override;
    void OnShown() override { PlayOpen(); }
    void OnStarted() override;

    void PlayOpen();
    void Unfold(bool open);
    void RefreshSwitches();
    void OnReplayButton();
    void OnContinueButton();
    Routine CloseAfter(float seconds);

    struct Unfolding {
        Ref<Object> button;
        Vec2 place;
    };
    std::vector<Unfolding> mUnfolding;
};

// Covers the screen while the player's progress changes to what the server had kept.
#pragma once

#include "engine/Animator.h"
#include "engine/Part.h"
#include "engine/Routine.h"
#include "game/app/BaseWindow.h"
#include "game/app/Label.h"

class RefreshUserDataWindow : public BaseWindow {
    PART(Label, mTextLoading);
    PART(Animator, mCurtain);

    void OnStarted() override;
    void OnShown() override { Cover(); }
    Routine Cover();
};

// Covers the screen while the player's progress changes to what the server had kept.
#pragma once

#include "engine/picture/Animator.h"
#include "engine/scene/Part.h"
#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/BaseWindow.h"

class RefreshUserDataWindow : public BaseWindow {
    PART(Label, mTextLoading);
    PART(Animator, mCurtain);

    void OnStarted() override;
    void OnShown() override { Cover(); }
    Routine Cover();
};

// Logs in to the social network, so that the game server keeps the player's progress, and out again.
#pragma once

#include "engine/Routine.h"
#include "game/app/Dialog.h"
#include "game/app/Label.h"

class LogInWindow : public Dialog {
    PART(Label, mTextDesc);
    PART(Object, mButtonFacebookLogIn);

    void OnCreated() override;
    void OnShown() override;
    Routine Refresh();
};

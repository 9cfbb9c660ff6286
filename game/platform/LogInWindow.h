// Logs in to the social network, so that the game server keeps the player's progress, and out again.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/widgets/Label.h"
#include "game/app/windows/Dialog.h"

class LogInWindow : public Dialog {
    PART(Label, mTextDesc);

    void OnCreated() override;
    void OnShown() override;
    Routine Refresh();
};

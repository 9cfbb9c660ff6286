// Asks before the player leaves the game.
#pragma once

#include "game/app/windows/Dialog.h"

class ExitConfirmWindow : public Dialog {
    PART(Object, mButtonExit);

    void OnStarted() override;
};

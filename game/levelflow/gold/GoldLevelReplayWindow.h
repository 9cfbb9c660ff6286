// Opens when the player has quit a gold level, and offers to try it again at once.
#pragma once

#include "game/app/windows/Dialog.h"

class GoldLevelReplayWindow : public Dialog {
    PART(Object, mButtonReplay);

    void OnStarted() override;

    void PlayAgain();
    void LeaveToMap();
};

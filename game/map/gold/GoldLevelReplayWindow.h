// The player has quit a gold level, and may try it again at once.
#pragma once

#include "game/app/windows/Dialog.h"

class GoldLevelReplayWindow : public Dialog {
    PART(Object, mButtonReplay);

    void OnStarted() override;
    void OnShown() override;
};

// Offers to play on for the winning streak, and says for how long it runs.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/EventWindow.h"

class PushLvTipWindow_1 : public EventWindow {
    PART(Text, mTextCountDown);

    void OnShown() override;
    Routine RunCountdown();
};

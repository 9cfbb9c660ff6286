// Sells the gift bundle that is offered just now, while its time runs.
#pragma once

#include "engine/scene/Routine.h"
#include "game/app/windows/Dialog.h"

class GiftPackageWindow : public Dialog {
    PART(Text, mTextCountDown);

    void OnShown() override;
    Routine CountDown();
};

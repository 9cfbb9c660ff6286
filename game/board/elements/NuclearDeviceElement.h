// A device with tubes in its bays. When the last one is empty it shuts its door and goes off.
#pragma once

#include "engine/Routine.h"
#include "game/board/elements/ItemElement.h"
#include "game/board/play/TurnHold.h"

class NuclearDeviceElement : public ItemElement {
public:
    void Refresh() override;

private:
    Routine Blast();

    bool mIsGoingOff = false;
    TurnHold mHold;
};

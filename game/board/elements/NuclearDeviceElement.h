// A device with tubes in its bays. When the last one is empty it shuts its door and goes off.
#pragma once

#include "engine/scene/Routine.h"
#include "game/board/elements/PartsElement.h"
#include "game/board/play/TurnHold.h"

class NuclearDeviceElement : public PartsElement {
public:
    void Refresh() override;

private:
    void ShowData() override;
    bool HasPart(int part) const override;
    bool IsAboveMask() const override { return true; }
    void ShowTube(Sprite& tube, int part);
    Routine Blast();

    OPTIONAL_PART(Object, mDoor);
    TurnHold mHold;
};

// The light that marks a cube for the ferris wheel.
#pragma once

#include "engine/scene/Component.h"
#include "game/board/records/CellPos.h"

class ColorSweep;

class FerrisWheelBeam : public Component {
public:
    void Launch(ColorSweep& owner, CellPos target);

private:
    void OnLateUpdate() override; // it goes with its cube

    CellPos mTarget;
};

// The thing that a colour ball throws at each cube.
#pragma once

#include "engine/scene/Component.h"
#include "game/board/records/CellPos.h"

class ColorSweep;

class ColorBallProjectile : public Component {
public:
    void Launch(ColorSweep& owner, CellPos target);
};

// What a colour ball throws at a cube.
#pragma once

#include "engine/Component.h"
#include "game/board/CellPos.h"

class ColorSweep;

class ColorBallProjectile : public Component {
public:
    void Launch(ColorSweep& owner, CellPos target);
};

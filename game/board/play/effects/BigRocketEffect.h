// A big rocket that has all its charges: it breaks what lies before it.
#pragma once

#include "game/board/play/effects/LineFlight.h"

class BigRocketEffect : public LineFlight {
public:
    void Launch(EColorType color, EDir direction, Vec2 from);

private:
    Routine Ignite();
    void OnLeftBoard() override;
};

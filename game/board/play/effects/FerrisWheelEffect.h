// The tool that clears all cubes of one colour.
#pragma once

#include "game/board/play/effects/ColorSweep.h"

class FerrisWheelEffect : public ColorSweep {
public:
    void Play(EItemType replacement, EColorType color, float delay);

private:
    void SendTo(CellPos cell) override;
    void OnSwept() override;
};

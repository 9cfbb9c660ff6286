#include "game/board/play/effects/FerrisWheelEffect.h"

#include "game/board/play/effects/FerrisWheelBeam.h"

void FerrisWheelEffect::Play(EItemType replacement, EColorType color, float delay) {
    mKind = replacement;
    mColor = color;
    Sweep({"mEffect_FerrisWheel", "qv_sound_UI_daoju_ball", "mEffect_Cube_+", 1, 2, 0.25f, 0.02f, 1}, delay);
}

void FerrisWheelEffect::SendTo(CellPos cell) { AddFlier<FerrisWheelBeam>("mEffect_daoju_fly").Launch(*this, cell); }

void FerrisWheelEffect::OnSwept() {
    mHold.EndInputLock();
    EndAfter(1);
}

#include "game/board/play/effects/LineMissileEffect.h"

void LineMissileEffect::Launch(int x, int y, EDir direction) {
    mHold.BeginEffect();
    mLastCell = {x, y};
    SetOut(direction, 12);
}

void LineMissileEffect::OnLeftBoard() {
    mHold.EndEffect();
    EndAfter(0.5f);
}

// The fixed space of all flights.
#include "game/board/play/overlays/BoardOverlay.h"

#include "game/board/BoardSpace.h"
#include "game/board/GamePlay.h"

void BoardOverlay::Clear() {
    mFlying = 0;
    mTargets.clear();
    GetObject().DestroyChildren();
}

Vec2 BoardOverlay::ToFlightSpace(Vec2 boardPoint) {
    const BoardBorder& border = GamePlay::GetInstance()->mBorder;
    const Vec2 low = GetCorner(border.mMinX, border.mMinY), high = GetCorner(border.mMaxX + 1, border.mMaxY + 1);
    return (boardPoint - (low + high) * 0.5f - Vec2{0, 0.28f}) * 100;
}

Vec2 BoardOverlay::GetCounterPoint(int targetSlot) { return {-135 + 90 * float(targetSlot), 540}; }

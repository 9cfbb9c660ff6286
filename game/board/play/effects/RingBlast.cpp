#include "game/board/play/effects/RingBlast.h"

#include <algorithm>

Routine RingBlast::HitRings(int x, int y) {
    for (float radius = 0;; ++radius) {
        Game().HitRing(x, y, radius, radius + 1);
        co_await Seconds(0.05f);
    }
}

float RingBlast::GetRingSeconds() const {
    const BoardBorder& border = Game().mBorder;
    const int span = std::max(border.mMaxX - border.mMinX, border.mMaxY - border.mMinY) + 1;
    return span < 10 ? 1 : float(span - 9) * 1.5f / 20 + 1;
}

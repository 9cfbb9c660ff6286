// One ring every twentieth of a second, as long as the board is large.
#include "game/board/play/effects/NuclearBlastEffect.h"

#include <algorithm>

void NuclearBlastEffect::Play(int x, int y) {
    for (const char* look : {"mEffect_Nuclear_Explode", "mEffect_Nuclear_Explode_2"})
        Game().PlayEffect(look, GetObject().position);
    PlaySound("qv_sound_bomb");
    HitRings(x, y);
    const BoardBorder& border = Game().mBorder;
    const int span = std::max(border.mMaxX - border.mMinX, border.mMaxY - border.mMinY) + 1;
    EndAfter(span < 10 ? 1 : float(span - 9) * 1.5f / 20 + 1);
}

Routine NuclearBlastEffect::HitRings(int x, int y) {
    for (float radius = 0;; ++radius) {
        Game().HitRing(x, y, radius, radius + 1);
        co_await Seconds(0.05f);
    }
}

#include "game/board/play/effects/NuclearBlastEffect.h"

void NuclearBlastEffect::Play(int x, int y) {
    for (const char* look : {"mEffect_Nuclear_Explode", "mEffect_Nuclear_Explode_2"})
        Game().PlayEffect(look, GetObject().position);
    PlaySound("qv_sound_bomb");
    HitRings(x, y);
    EndAfter(GetRingSeconds());
}

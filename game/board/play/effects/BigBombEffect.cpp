#include "game/board/play/effects/BigBombEffect.h"

void BigBombEffect::Play(int x, int y, float delay) {
    mHold.BeginEffect();
    ShowGroup(false);
    Run(x, y, delay);
}

Routine BigBombEffect::Run(int x, int y, float delay) {
    co_await Seconds(delay);
    Game().PlayEffect("mEffect_bomb_big_ignite", GetObject().position, 1.5f);
    PlaySound("sound_bigBomb");
    co_await Seconds(0.833f);
    PlaySound("qv_sound_bomb");
    Game().ShakeCamera();
    HitSquare(x, y, 3);
    co_await Seconds(0.3f);
    mHold.EndEffect();
    EndAfter(2.7f);
}

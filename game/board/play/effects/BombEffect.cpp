#include "game/board/play/effects/BombEffect.h"

void BombEffect::Play(int x, int y) {
    mHold.ReserveCells(GetSquare(x, y, 1));
    ShowGroup(true);
    Run(x, y);
}

Routine BombEffect::Run(int x, int y) {
    co_await Seconds(0.1f);
    ShowGroup(false);
    Game().PlayEffect("mEffect_Bomb", GetObject().position, 1, 1.5f);
    PlaySound("qv_sound_bomb");
    HitSquare(x, y, 1);
    co_await Seconds(0.3f);
    mHold.ReleaseCells();
    EndAfter(2.7f);
}

#include "game/board/play/effects/SquareBombEffect.h"

#include "engine/scene/Tween.h"

void SquareBombEffect::Play(int x, int y) {
    mHold.BeginEffect();
    ShowGroup(true);
    ShakePosition(GetObject().Find("group"), {0.1f, 0.1f}, 0.5f, {.vibrato = 100, .fadeOut = false});
    Run(x, y);
}

Routine SquareBombEffect::Run(int x, int y) {
    co_await Seconds(0.5f);
    ShowGroup(false);
    Game().PlayEffect("mEffect_Bomb", GetObject().position, 1);
    PlaySound("qv_sound_bomb");
    HitSquare(x, y, 1);
    co_await Seconds(0.3f);
    mHold.EndEffect();
    EndAfter(3);
}

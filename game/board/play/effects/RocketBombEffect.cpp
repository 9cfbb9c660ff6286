#include "game/board/play/effects/RocketBombEffect.h"

void RocketBombEffect::Play(int x, int y, float delay) {
    mHold.BeginEffect();
    mFlightsToEnd = 12;
    mRestSeconds = 2;
    ShowGroup(false);
    PlaySound("qv_sound_BombRocketRotate");
    Run(x, y, delay);
}

Routine RocketBombEffect::Run(int x, int y, float delay) {
    co_await Seconds(delay);
    const Ref<Object> spin = ShowEffect("mEffect_RocketBomb");
    co_await Seconds(1.267f);
    if (spin) spin->Destroy();
    PlaySound("qv_sound_bomb");
    PlaySound("qv_sound_BombRocket");
    for (const EDir dir : {EDir::left, EDir::right})
        for (const int row : {y - 1, y, y + 1}) StartFlight({x, row}, dir);
    co_await Seconds(0.05f);
    for (const EDir dir : {EDir::up, EDir::down})
        for (const int column : {x - 1, x, x + 1}) StartFlight({column, y}, dir);
}

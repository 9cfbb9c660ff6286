#include "game/board/play/effects/DoubleColorBallEffect.h"

void DoubleColorBallEffect::Play(int x, int y, float delay) {
    mHold.BeginEffect();
    mHold.BeginColorBallCombo();
    ShowGroup(false);
    Run(x, y, delay);
}

Routine DoubleColorBallEffect::Run(int x, int y, float delay) {
    co_await Seconds(delay);
    ReplaceSprite("mEffect_DoubleBall");
    PlaySound("qv_sound_color");
    co_await Seconds(2);
    PlaySound("qv_sound_bomb");
    HitRings(x, y);
    EndAfter(GetRingSeconds());
}

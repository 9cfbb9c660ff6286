#include "game/board/play/effects/DoubleRocketEffect.h"

void DoubleRocketEffect::Play(int x, int y, float delay) {
    mHold.BeginEffect();
    Run({x, y}, delay);
}

Routine DoubleRocketEffect::Run(CellPos from, float delay) {
    co_await Seconds(delay);
    StartCross(from, "mProp_Rocket");
    PlaySound("qv_sound_CrossRocket");
}

#include "game/board/play/effects/CrossRocketEmitterEffect.h"

void CrossRocketEmitterEffect::Play(int x, int y) {
    mHold.BeginEffect();
    ShowGroup(true);
    PlaySound("qv_sound_crossRocket_prefix");
    Run({x, y});
}

Routine CrossRocketEmitterEffect::Run(CellPos from) {
    co_await Seconds(0.8f);
    StartCross(from, "mProp_Rocket_Cross");
    PlaySound("qv_sound_CrossRocket");
}

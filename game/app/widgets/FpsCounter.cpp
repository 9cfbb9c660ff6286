// Pictures are counted in real time, because the game's time stands still while one is late.
#include "game/app/widgets/FpsCounter.h"

#include "engine/host/Host.h"
#include "engine/scene/Template.h"

#include <fmt/format.h>

#include <algorithm>

COMPONENT(FpsCounter);

void FpsCounter::Draw(Painter& painter) const {
    ++mFrames;
    Text::Draw(painter);
}

void FpsCounter::OnCreated() { Host::GetInstance().onResume.Add({this, &FpsCounter::Reset}); }

void FpsCounter::OnShown() {
    mFrames = 0;
    mSince = Clock::now();
}

void FpsCounter::OnUpdate() {
    const double seconds = std::chrono::duration<double>(Clock::now() - mSince).count();
    if (seconds < updateInterval) return;
    const double rate = mFrames / seconds;
    sLowest = std::min(sLowest, rate);
    sLowIntervals += rate < 50;
    text = fmt::format("FPS:{:.0f}", rate);
    OnShown();
    if (++sIntervals > 3600) Reset();
}

void FpsCounter::Reset() {
    sLowest = 99999;
    sIntervals = sLowIntervals = 0;
    text = "FPS:60";
    OnShown();
}

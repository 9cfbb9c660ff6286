// Writes how many pictures the player sees a second, and remembers how bad it was.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"

#include <chrono>

class FpsCounter : public Text {
public:
    static int GetMinFps() { return sLowest > 0 && sLowest < 100 ? int(sLowest) : 0; }
    static int GetLowIntervalCount() { return sLowIntervals < 100 ? sLowIntervals : 0; } // with less than 50

    void Draw(Painter& painter) const override;

private:
    using Clock = std::chrono::steady_clock;

    VALUE(float, updateInterval, 1); // seconds

    void OnShown() override;
    void OnUpdate() override;

    // For the whole run, whichever scene shows it.
    static inline double sLowest = 60;
    static inline int sLowIntervals = 0;

    Clock::time_point mSince;
    mutable int mFrames = 0;
};

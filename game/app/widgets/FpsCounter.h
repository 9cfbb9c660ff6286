// Writes how many pictures the player sees a second, and remembers the lowest number.
#pragma once

#include "engine/scene/Part.h"
#include "engine/text/Text.h"

#include <chrono>

class FpsCounter : public Text {
public:
    static int GetMinFps() { return sLowest > 0 && sLowest < 100 ? int(sLowest) : 0; }
    static int GetLowIntervalCount() { return sLowIntervals < 100 ? sLowIntervals : 0; } // with less than 50

    VALUE(float, updateInterval, 1); // seconds

    void Draw(Painter& painter) const override;

private:
    using Clock = std::chrono::steady_clock;

    void OnCreated() override;
    void OnShown() override;
    void OnUpdate() override;
    void Reset(); // after a pause, which is no slow picture, and after an hour

    // For the whole run, whichever scene shows it.
    static inline double sLowest = 60;
    static inline int sIntervals = 0, sLowIntervals = 0;

    Clock::time_point mSince;
    mutable int mFrames = 0;
};

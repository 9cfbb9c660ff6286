// Tells players in the US from others: some events and pictures differ.
#pragma once

#include <string>

class SummerDayActivityManager {
public:
    static SummerDayActivityManager& GetInstance();

    static bool IsUsaPlayer(); // whoever was there once stays one
    static bool IsSeasonActive() { return false; }

    // What this player sees under the name of a window, picture or title: in the US some have a twin.
    static std::string ForPlayer(const std::string& name);

    // For developers: as it is, US, not US
    static void CycleRegionOverride();
    static const char* GetRegionOverrideText();

private:
    int mRegionOverride = 0;
};

// Tells players in the US from others: some events and pictures differ.
#pragma once

#include <string>

class SummerDayActivityManager {
public:
    static SummerDayActivityManager& GetInstance();

    static bool IsUsaPlayer(); // a player who was there once stays one
    static bool IsSeasonActive() { return false; }

    // Gives the name of the window, picture or title that this player sees instead: in the US, some have another one.
    static std::string ForPlayer(const std::string& name);

    // For developers: as it is, US, not US
    static void CycleRegionOverride();
    static const char* GetRegionOverrideText();

private:
    int mRegionOverride = 0;
};

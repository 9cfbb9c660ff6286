// Tells players in the US from others: some events and pictures differ.
#pragma once

class SummerDayActivityManager {
public:
    static SummerDayActivityManager& GetInstance();

    static bool IsUsaPlayer(); // whoever was there once stays one
    static bool IsSeasonActive() { return false; }

    // For developers: as it is, US, not US
    static void CycleRegionOverride();
    static const char* GetRegionOverrideText();

private:
    int mRegionOverride = 0;
};

// Windows of events, as a release might fill them.
#include "game/app/developer/WindowSample.h"
#include "game/events/series/packs/HolidayPacks.h"

#include "engine/Object.h"

static void FillLists(Object& window) {
    HolidayPacks::christmas.clear();
    for (int i = 0; i < 4; ++i) {
        const int count = 2 << i;
        HolidayPacks::christmas.push_back({21 + i % 3, count, count, count, count, count, count, true, 1000 << i,
                                           48.f * float(1 << i), false, false, false, 1.99f});
    }
    HolidayPacks::halloween = {{19, 2, 2, 2, 2, 2, 2, true, 1000, 48, false, false, false, 1.99f},
                               {20, 10, 10, 10, 10, 10, 10, true, 10000, 240, false, false, false, 9.99f}};
    window.SetActive(false);
    window.SetActive(true);
}

static const WindowSample christmas("ChristmasPackWindow", &FillLists), halloween("HallowPackWindow", &FillLists);

// Fills windows of events as a release might, for developers who open them by a script.
#include "game/app/developer/WindowSample.h"
#include "game/app/store/Commodities.h"
#include "game/events/series/packs/HolidayPacks.h"

#include "engine/scene/Object.h"

static void FillLists(Object& window) {
    HolidayPacks::christmas.clear();
    for (int i = 0; i < 4; ++i) {
        const int count = 2 << i;
        HolidayPacks::christmas.push_back(WithEach(count, {.CommodityId = Commodities::ChristmasPacks + i % 3,
                                                           .Coins = 1000 << i,
                                                           .InfiniteLifeHours = 48.f * float(1 << i)}));
    }
    HolidayPacks::halloween = {
        WithEach(2, {.CommodityId = Commodities::HalloweenPacks, .Coins = 1000, .InfiniteLifeHours = 48}),
        WithEach(10, {.CommodityId = Commodities::HalloweenPacks + 1, .Coins = 10000, .InfiniteLifeHours = 240})};
    window.SetActive(false);
    window.SetActive(true);
}

static const WindowSample christmas("ChristmasPackWindow", &FillLists), halloween("HallowPackWindow", &FillLists);

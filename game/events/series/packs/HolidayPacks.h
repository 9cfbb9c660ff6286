// What Christmas and Halloween sell. Nothing is on their lists: a release for one of them fills its own, with the products
// that Commodities.h has for it.
#pragma once

#include "game/app/store/CommodityPack.h"

#include <vector>

struct HolidayPacks {
    static inline std::vector<CommodityPack> christmas, halloween;
};

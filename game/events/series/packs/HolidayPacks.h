// The packs that are sold at Christmas and Halloween. There are none: a release for one of them fills its list, with
// the products that Commodities.h has for it.
#pragma once

#include "game/app/store/CommodityPack.h"

#include <vector>

struct HolidayPacks {
    static inline std::vector<CommodityPack> christmas, halloween;
};

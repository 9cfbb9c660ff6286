// One stream for all of it.
#include "game/daily/Lots.h"

#include "game/app/PlatformHelper.h"

#include <algorithm>

Random& GetLots() {
    static Random lots(TakeSeed());
    return lots;
}

int DrawSlot(std::span<const int> slots, int last) {
    const int drawn = GetLots().Range(1, last + 1);
    const auto slot = std::ranges::lower_bound(slots, drawn);
    return slot == slots.end() ? 0 : int(slot - slots.begin());
}

LifeCap GetPlatformLifeCap() {
    return PlatformHelper::GetPlatform() == PlatformType::ios ? LifeCap::five : LifeCap::none;
}

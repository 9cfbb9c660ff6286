#include "game/app/player/Lots.h"

#include "game/app/Only.h"
#include "game/app/native/PlatformHelper.h"

#include <algorithm>

struct Lots {
    Random random{TakeSeed()};
};
Random& GetLots() { return Only<Lots>().random; }

int DrawSlot(std::span<const int> slots, int last) {
    const int drawn = GetLots().Range(1, last + 1);
    const auto slot = std::ranges::lower_bound(slots, drawn);
    return slot == slots.end() ? 0 : int(slot - slots.begin());
}

LifeCap GetPlatformLifeCap() {
    return PlatformHelper::GetPlatform() == PlatformType::ios ? LifeCap::five : LifeCap::none;
}

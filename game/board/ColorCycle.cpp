#include "game/board/ColorCycle.h"

#include <algorithm>
#include <iterator>

EColorType ColorCycle::NextPresentColor(EColorType color) const {
    using enum EColorType;
    static constexpr EColorType order[] = {green, yellow, blue, red, purple, orange};
    const auto current = std::ranges::find(order, color);
    const int start = current == std::end(order) ? -1 : int(current - order);
    for (int step = 1; step <= 6; ++step) {
        const EColorType next = order[(start + step) % 6];
        if (mPresent & 1u << int(next)) return next;
    }
    return color;
}

#include "engine/layout/Column.h"

#include "engine/scene/Template.h"

#include <algorithm>
#include <ranges>

COMPONENT(Column);

Vec2 Column::Place(std::vector<Slot>& slots) const {
    if (slots.empty()) return {};
    const float width = std::ranges::max(slots, {}, [](const Slot& slot) { return slot.size.x; }).size.x;
    float y = 0;
    for (Slot& slot : std::views::reverse(slots)) {
        slot.corner = {(width - slot.size.x) / 2, y};
        y += slot.size.y + spacing.y;
    }
    return {width, y - spacing.y};
}

#include "engine/layout/Row.h"

#include "engine/scene/Template.h"

#include <algorithm>

COMPONENT(Row);

Vec2 Row::Place(std::vector<Slot>& slots) const {
    if (slots.empty()) return {};
    const float height = std::ranges::max(slots, {}, [](const Slot& slot) { return slot.size.y; }).size.y;
    float x = 0;
    for (Slot& slot : slots) {
        slot.corner = {x, (height - slot.size.y) / 2};
        x += slot.size.x + spacing.x;
    }
    return {x - spacing.x, height};
}

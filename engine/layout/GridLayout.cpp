#include "engine/layout/GridLayout.h"

#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

#include <algorithm>

COMPONENT(GridLayout);

void GridLayout::Read(Element& element) {
    Layout::Read(element);
    cell = element.Pair("cell");
    columns = element.Int("columns");
}

Vec2 GridLayout::Place(std::vector<Slot>& slots) const {
    if (slots.empty()) return {};
    Vec2 size = cell;
    if (size == Vec2{})
        for (const Slot& slot : slots) size = Max(size, slot.size);
    const Vec2 step = size + spacing;
    const float room = GetObject().GetSize().x - padding.min.x - padding.max.x;
    const int count = int(slots.size());
    const int width = std::min(count, columns > 0 ? columns : std::max(1, int((room + spacing.x) / step.x)));
    const int height = (count + width - 1) / width;
    for (int i = 0; i < count; ++i) {
        const Vec2 place{float(i % width), float(height - 1 - i / width)};
        slots[std::size_t(i)].corner = place * step + (size - slots[std::size_t(i)].size) * 0.5f;
    }
    return Vec2{float(width), float(height)} * step - spacing;
}

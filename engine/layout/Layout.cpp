#include "engine/layout/Layout.h"

#include "engine/scene/Element.h"
#include "engine/scene/Object.h"
#include "engine/text/Text.h"

void Layout::Read(Element& element) {
    spacing = element.Pair("spacing", spacing);
    padding = element.Edges("padding", padding);
    fits = element.Flag("fits", fits);
}

void Layout::OnLateUpdate() {
    if (mSize != GetObject().GetSize() || mSlots != Measure()) Arrange();
}

std::vector<Layout::Slot> Layout::Measure() const {
    std::vector<Slot> slots;
    for (const auto& child : GetObject().GetChildren()) {
        if (!child->IsActive()) continue;
        if (Layout* const inner = child->Get<Layout>(); inner && inner->fits) inner->OnLateUpdate();
        if (const Text* const text = child->Get<Text>(); text && text->fits) child->SetSize(text->GetPreferredSize());
        slots.push_back({child.get(), child->GetSize(), {}});
    }
    return slots;
}

void Layout::Arrange() {
    mSlots = Measure();
    const Vec2 all = Place(mSlots), edges = padding.min + padding.max;
    Object& object = GetObject();
    if (fits) object.SetSize(object.GetSize() * (Vec2{1, 1} - mDirection) + (all + edges) * mDirection);
    mSize = object.GetSize();

    const Vec2 corner = object.GetRect().min + padding.min + (mSize - edges - all) * 0.5f;
    for (const Slot& slot : mSlots) slot.child->position = corner + slot.corner + slot.size * slot.child->pivot;
}

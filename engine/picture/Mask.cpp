#include "engine/picture/Mask.h"

#include "engine/picture/Look.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

COMPONENT(Mask);

void Mask::Read(Element& element) { picture = element.Text("picture"); }

void Mask::AddLook(Look& look) const {
    if (!picture.empty()) look.mask = this;
}

Mask::Place Mask::GetPlace(const Transform& toFrame) const {
    const auto shown = Pictures::GetInstance().Find(picture);
    if (!shown) return {};
    const Rect rect = GetObject().GetRect();
    const Vec2 unit = rect.Size() * Vec2{1 / shown->size.x, 1 / shown->size.y};
    const Vec2 min = rect.min + shown->inner.min * unit, max = rect.min + shown->inner.max * unit;
    const Transform toRect{{max.x - min.x, 0}, {0, min.y - max.y}, {min.x, max.y}};
    return {GetObject().GetParent(), {shown->texture->Get(), shown->part, (toFrame * toRect).Inverse()}};
}

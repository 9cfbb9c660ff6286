#include "engine/picture/Sprite.h"

#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

COMPONENT(Sprite);

void Sprite::CopyLook(Object& object) const { CopyTo(object.Add<Sprite>()); }

Rect Sprite::GetPlace() const {
    const Vec2 size = GetPicture()->size * Unit, pivot = GetObject().pivot;
    return {pivot * size * -1, (Vec2{1, 1} - pivot) * size};
}

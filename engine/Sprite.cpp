// The size of a picture in the world.
#include "engine/Sprite.h"

#include "engine/Object.h"
#include "engine/Pictures.h"
#include "engine/Template.h"

COMPONENT(Sprite);

void Sprite::CopyLook(Object& object) const { CopyTo(object.Add<Sprite>()); }

Rect Sprite::GetPlace() const {
    const Vec2 size = GetPicture()->size * Unit, pivot = GetObject().pivot;
    return {pivot * size * -1, (Vec2{1, 1} - pivot) * size};
}

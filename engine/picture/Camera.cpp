#include "engine/picture/Camera.h"

#include "engine/picture/Look.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

COMPONENT(Camera);

void Camera::Read(Element& element) {
    Canvas::Read(element);
    mWorldSize = element.Number("worldSize", mWorldSize);
    mPoint = element.Pair("lookAt", mPoint);
}

void Camera::SetSize(float worldSize) {
    mWorldSize = worldSize;
    Place();
}

void Camera::SetViewport(Rect parts) {
    mViewport = parts;
    Place();
}

void Camera::LookAt(Vec2 point) {
    mPoint = point;
    Place();
}

void Camera::Place() {
    Object& object = GetObject();
    if (!object.GetParent()) return;
    const Rect screen = object.GetParent()->GetRect();
    const Rect seen{screen.At(mViewport.min), screen.At(mViewport.max)};
    const float scale = seen.Size().y / (2 * mWorldSize);
    object.scale = {scale, scale};
    object.position = seen.Center() - mPoint * scale;
}

void Camera::AddLook(Look& look) const {
    Canvas::AddLook(look);
    const Vec2 screen = GetObject().GetParent()->GetSize() * mViewport.Size();
    const Vec2 half = screen * (0.5f / GetObject().scale.y);
    look.Clip({mPoint - half, mPoint + half});
}

#include "game/board/play/effects/WarpCopyEffect.h"

#include "engine/scene/Object.h"

#include <algorithm>

void WarpCopyEffect::OnAnimate() {
    mSpeed = std::min(mSpeed + 40 / 60.f, 30.f);
    Object& object = GetObject();
    const Vec2 way = mTarget - object.position;
    const float length = way.Length(), step = mSpeed / 60;
    if (length <= step) return object.Destroy();
    object.position += way * (step / length);
}

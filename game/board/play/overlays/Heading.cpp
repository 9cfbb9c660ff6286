/*
 * Compares the position with that of the last OnAnimate and turns the object along the step; one
 * that stands still keeps its rotation.
 */
#include "game/board/play/overlays/Heading.h"

#include <cmath>
#include <numbers>
#include <utility>

void Heading::OnAnimate() {
    Object& object = GetObject();
    const Vec2 step = object.position - std::exchange(mLast, object.position);
    // A step to the right, (1, 0), gives -90 degrees.
    if (step.Length() > 0) object.rotation = std::atan2(-step.x, step.y) * 180 / std::numbers::pi_v<float>;
}

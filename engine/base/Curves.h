// The curves on which things move and fly. They take `t`, the part of the time that is over, from 0 to 1, and give the
// part of the way that is done, or the point that is reached.
#pragma once

#include "engine/base/Geometry.h"

namespace EaseCurves {

constexpr float OutQuad(float t) { return 1 - (1 - t) * (1 - t); }

} // namespace EaseCurves

namespace BezierCurve {

inline Vec2 GetQuadraticPoint(float t, Vec2 p0, Vec2 p1, Vec2 p2) {
    const float s = 1 - t;
    return p0 * (s * s) + p1 * (2 * t * s) + p2 * (t * t);
}

inline Vec2 GetCubicPoint(float t, Vec2 p0, Vec2 p1, Vec2 p2, Vec2 p3) {
    return GetQuadraticPoint(t, p0, p1, p2) * (1 - t) + GetQuadraticPoint(t, p1, p2, p3) * t;
}

} // namespace BezierCurve

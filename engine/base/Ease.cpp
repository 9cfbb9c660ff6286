// Each curve is written once, for speeding up. Slowing down, and doing both, are the same curve turned round.
#include "engine/base/Ease.h"

#include <array>
#include <cmath>
#include <numbers>

static float Bounce(float t) { // four hops, each a parabola
    const float from = 1 - t;
    constexpr float steepness = 7.5625f;
    for (const auto [until, middle, height] :
         {std::array{1 / 2.75f, 0.0f, 0.0f}, std::array{2 / 2.75f, 1.5f / 2.75f, 0.75f},
          std::array{2.5f / 2.75f, 2.25f / 2.75f, 0.9375f}, std::array{2.0f, 2.625f / 2.75f, 0.984375f}})
        if (from < until) return 1 - (steepness * (from - middle) * (from - middle) + height);
    return 0;
}

static float Elastic(float t) {
    constexpr float period = 0.3f;
    if (t <= 0 || t >= 1) return t;
    return -std::exp2(10 * (t - 1)) * std::sin((t - 1 - period / 4) * 2 * std::numbers::pi_v<float> / period);
}

static float In(int curve, float t, float overshoot) {
    switch (curve) {
        case 0: return 1 - std::cos(t * std::numbers::pi_v<float> / 2);
        case 1: return t * t;
        case 2: return t * t * t;
        case 3: return t * t * ((overshoot + 1) * t - overshoot);
        case 4: return Bounce(t);
        default: return Elastic(t);
    }
}

float Ease::operator()(float t) const {
    if (kind == Linear) return t;
    const int curve = (kind - 1) / 3, way = (kind - 1) % 3;
    if (way == 0) return In(curve, t, overshoot);
    if (way == 1) return 1 - In(curve, 1 - t, overshoot);
    const float swing = overshoot * 1.525f; // half the way needs more of it to look the same
    return t < 0.5f ? In(curve, 2 * t, swing) / 2 : 1 - In(curve, 2 - 2 * t, swing) / 2;
}

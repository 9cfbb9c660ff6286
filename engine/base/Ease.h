// Says how a change is spread over its time: evenly, slower at one end or both, or with a swing past its end.
#pragma once

#include <cstdint>

struct Ease {
    // clang-format off
    enum Kind : std::uint8_t {
        Linear,
        InSine, OutSine, InOutSine,
        InQuad, OutQuad, InOutQuad,
        InCubic, OutCubic, InOutCubic,
        InBack, OutBack, InOutBack,
        InBounce, OutBounce, InOutBounce,
        InElastic, OutElastic, InOutElastic,
    };
    // clang-format on

    constexpr Ease(Kind kind = OutQuad, float overshoot = 1.70158f) : kind(kind), overshoot(overshoot) {}

    float operator()(float t) const; // the part of the way after this part of the time, both from 0 to 1

    Kind kind;
    float overshoot; // how far the back eases swing past their end
};

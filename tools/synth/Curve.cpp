/*
 * Reads a moving value into points; Find picks the stretch between two of them for a time and says
 * how far along it is, and At and FrequencyAt blend its ends.
 */
#include "Curve.h"

#include <cmath>
#include <sstream>

Curve::Curve(const Line& line, const std::string& text) {
    std::istringstream points(text);
    for (std::string point; std::getline(points, point, '>');) {
        const auto colon = point.find(':');
        const bool first = mPoints.empty();
        if (first != (colon == std::string::npos)) line.Fail("a moving value reads FROM>TO:SECONDS, not " + text);
        mPoints.push_back({line.Number(point.substr(0, colon)), first ? 0 : line.Number(point.substr(colon + 1))});
    }
}

Curve::Place Curve::Find(float seconds) const {
    for (std::size_t i = 1; i < mPoints.size(); ++i) {
        const auto [to, length] = mPoints[i];
        if (seconds < length) return {mPoints[i - 1].value, to, seconds / length};
        seconds -= length;
    }
    // Past the last point its value holds. IsSet must be true before any lookup, as back() needs a
    // point.
    return {mPoints.back().value, mPoints.back().value, 0};
}

float Curve::At(float seconds) const {
    const auto [from, to, part] = Find(seconds);
    return from + (to - from) * part;
}

float Curve::FrequencyAt(float seconds) const {
    const auto [from, to, part] = Find(seconds);
    // Halfway from 4000 to 800 this gives 4000 * sqrt(0.2), about 1789, not 2400.
    return from * std::pow(to / from, part);
}

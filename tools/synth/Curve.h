// A value that may move while a note sounds. In recipes: "800", or "4000>800:0.2" for from 4000 to 800 in 0.2 seconds,
// and on with ">300:0.5".
#pragma once

#include "Text.h"

#include <vector>

class Curve {
public:
    Curve() = default;
    Curve(const Line& line, const std::string& text);

    bool IsSet() const { return !mPoints.empty(); }
    bool Moves() const { return mPoints.size() > 1; }
    float At(float seconds) const;          // by even differences, for semitones
    float FrequencyAt(float seconds) const; // by even ratios, for hertz

private:
    struct Place {
        float from, to, part;
    };
    Place Find(float seconds) const;

    struct Point {
        float value, seconds; // seconds from the point before
    };
    std::vector<Point> mPoints;
};

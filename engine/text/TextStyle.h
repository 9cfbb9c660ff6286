// How a text looks and where it stands in its rectangle. Lengths are canvas units.
#pragma once

#include "engine/base/Geometry.h"

#include <string>

enum class Align { Left, Center, Right };

struct TextStyle {
    std::string font; // see Font::Get
    float fontSize = 32;

    float outline = 0; // up to a seventh of the font size
    Color outlineColor{0, 0, 0, 1};

    Align align = Align::Center;
    bool wraps = false;  // begins new lines where the rectangle ends
    bool shrinks = true; // takes a smaller font when it doesn't fit into the rectangle
    bool fits = false;   // in a Row, Column or GridLayout its object becomes as large as the text needs

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

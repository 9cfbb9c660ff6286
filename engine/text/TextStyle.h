// How a text looks and where it stands in its rectangle. Lengths are canvas units.
#pragma once

#include "engine/base/Align.h"
#include "engine/base/Geometry.h"

#include <string>

struct TextStyle {
    std::string font; // see Font::Get
    bool bold = false;
    float fontSize = 32;
    float lineSpacing = 1;

    float outline = 0; // up to a seventh of the font size
    Color outlineColor{0, 0, 0, 1};
    Vec2 shadow; // how far it falls
    float shadowBlur = 0;
    Color shadowColor{0, 0, 0, 0};

    Align align = Align::Center;
    VerticalAlign verticalAlign = VerticalAlign::Middle;
    bool wraps = false;  // begins new lines where the rectangle ends
    bool shrinks = true; // takes a smaller font when it doesn't fit into the rectangle
    bool fits = false;   // in a Row, Column or GridLayout its object becomes as large as the text needs

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

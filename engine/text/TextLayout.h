// Where the glyphs of a text stand in a rectangle.
#pragma once

#include "engine/text/TextLines.h"
#include "engine/text/TextStyle.h"

struct TextLayout {
    TextLayout() = default;
    TextLayout(const TextLines& text, const TextStyle& style, const Rect& rect);

    float fontSize = 0;       // what is left of the wanted one
    std::vector<Vec2> places; // of each glyph, on its line

    // A line is as high in every font, and capital letters and Chinese signs stand in its middle.
    static constexpr float LineHeight = 1.25f, Baseline = 0.99f; // of the font size, from the top of the line

private:
    std::vector<TextLines::Line> Fit(const TextLines& text, const TextStyle& style, Vec2 size);
};

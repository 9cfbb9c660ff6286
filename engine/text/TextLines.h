// A text as glyphs in a row, and the lines that it falls into at a given width.
//
// All lengths are parts of the font size. So trying another size costs only a new fall into lines.
#pragma once

#include "engine/text/Font.h"

#include <limits>
#include <string>
#include <vector>

class TextLines {
public:
    TextLines() = default;
    TextLines(std::u32string_view text, const Font& font, bool wraps = true); // or ends lines only where it says so

    const std::vector<FontFile::Glyph>& GetGlyphs() const { return mGlyphs; }

    struct Line {
        std::size_t begin = 0, end = 0; // glyphs
        float width = 0;                // without the spaces at its end
    };
    static constexpr float endless = std::numeric_limits<float>::infinity();

    // Lines end where the text says so and, when it is wider than allowed, between words or between Chinese, Japanese
    // or Korean signs. A text with zero-width spaces ends them only there: so it marks its phrases. A single word that is
    // too wide sticks out, or is cut when `cuts` is set.
    std::vector<Line> Break(float width = endless, bool cuts = false) const;

    // As many lines as above, in each paragraph of nearly the same length, so that no word is left alone.
    std::vector<Line> BreakEvenly(float width) const;

    static float GetWidth(const std::vector<Line>& lines); // of the widest

private:
    std::vector<Line> Break(std::size_t begin, std::size_t end, float width, bool cuts) const;
    std::vector<Line> BreakEvenly(std::size_t begin, std::size_t end, float width) const;
    std::size_t FindEnd(std::size_t begin, float width, bool cuts) const;

    // What may come after a glyph.
    struct Gap {
        bool mayBreak = false, mustBreak = false;
        bool isSpace = false; // the glyph itself can't be seen
    };
    std::vector<FontFile::Glyph> mGlyphs;
    std::vector<Gap> mGaps;
};

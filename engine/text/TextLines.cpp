#include "engine/text/TextLines.h"

#include <linebreak.h>

#include <algorithm>

static constexpr char32_t phraseEnd = 0x200B; // the zero-width space
static bool IsSpace(char32_t letter) {
    return letter == ' ' || letter == phraseEnd || letter == '\n' || letter == 0x3000;
}

// Whether a line may end after each letter. libunibreak ends the program at the letters that make up flags, so letters
// that no font has count as an x.
static std::vector<char> FindBreaks(std::u32string text, const Font& font) {
    for (char32_t& letter : text)
        if (letter > 0xFF && letter != phraseEnd && !font.Has(letter)) letter = U'x';
    std::vector<char> breaks(text.size());
    set_linebreaks_utf32(reinterpret_cast<const utf32_t*>(text.data()), text.size(), "", breaks.data());
    return breaks;
}

TextLines::TextLines(std::u32string_view text, const Font& font, bool wraps)
    : mGlyphs(font.Shape(text)), mGaps(mGlyphs.size()) {
    const std::vector<char> breaks = wraps ? FindBreaks(std::u32string(text), font) : std::vector<char>();
    const bool isMarked = wraps && text.find(phraseEnd) != text.npos;
    for (std::size_t i = 0; i < mGlyphs.size(); ++i) {
        FontFile::Glyph& glyph = mGlyphs[i];
        mGaps[i].isSpace = IsSpace(text[glyph.letter]);
        mGaps[i].mustBreak = text[glyph.letter] == '\n';
        if (mGaps[i].mustBreak) glyph.advance = 0;
        const std::size_t next = i + 1 < mGlyphs.size() ? mGlyphs[i + 1].letter : text.size();
        if (!wraps || next == glyph.letter) continue; // several glyphs make one letter
        mGaps[i].mayBreak = breaks[next - 1] == LINEBREAK_ALLOWBREAK && (!isMarked || text[next - 1] == phraseEnd);
    }
}

std::size_t TextLines::FindEnd(std::size_t begin, float width, bool cuts) const {
    static constexpr float tolerance = 1e-3f; // a text always fits into the width that it asked for
    std::size_t end = begin;
    float x = 0;
    for (std::size_t i = begin; i < mGlyphs.size(); ++i) {
        x += mGlyphs[i].advance;
        if (x > width + tolerance && !mGaps[i].isSpace) {
            if (end > begin) return end;
            if (cuts && i > begin) return i;
        }
        if (mGaps[i].mustBreak) return i + 1;
        if (mGaps[i].mayBreak) end = i + 1;
    }
    return mGlyphs.size();
}

std::vector<TextLines::Line> TextLines::Break(float width, bool cuts) const {
    return Break(0, mGlyphs.size(), width, cuts);
}

std::vector<TextLines::Line> TextLines::Break(std::size_t begin, std::size_t end, float width, bool cuts) const {
    std::vector<Line> lines;
    for (; begin < end; begin = lines.back().end) {
        Line line{begin, FindEnd(begin, width, cuts)};
        std::size_t seen = line.end;
        while (seen > begin && mGaps[seen - 1].isSpace) --seen;
        for (std::size_t i = begin; i < seen; ++i) line.width += mGlyphs[i].advance;
        lines.push_back(line);
    }
    return lines;
}

std::vector<TextLines::Line> TextLines::BreakEvenly(float width) const {
    std::vector<Line> all;
    for (std::size_t begin = 0, end = 0; begin < mGlyphs.size(); begin = end) {
        end = FindEnd(begin, endless, false); // of the paragraph
        const std::vector<Line> lines = BreakEvenly(begin, end, width);
        all.insert(all.end(), lines.begin(), lines.end());
    }
    return all;
}

std::vector<TextLines::Line> TextLines::BreakEvenly(std::size_t begin, std::size_t end, float width) const {
    std::vector<Line> best = Break(begin, end, width, false);
    if (best.size() < 2) return best;
    float tooNarrow = 0, enough = GetWidth(best);
    for (int i = 0; i < 8; ++i) {
        const float middle = (tooNarrow + enough) / 2;
        std::vector<Line> lines = Break(begin, end, middle, false);
        if (lines.size() > best.size() || GetWidth(lines) > middle + 0.01f) {
            tooNarrow = middle;
            continue;
        }
        enough = middle;
        best = std::move(lines);
    }
    return best;
}

float TextLines::GetWidth(const std::vector<Line>& lines) {
    float widest = 0;
    for (const Line& line : lines) widest = std::max(widest, line.width);
    return widest;
}

#include "engine/text/TextLayout.h"

#include <algorithm>

static constexpr float Smallest = 8; // nobody could read less

// An empty rectangle holds a text of any size.
std::vector<TextLines::Line> TextLayout::Fit(const TextLines& text, const TextStyle& style, Vec2 size) {
    const float width = size.x > 0 ? std::max(1.f, size.x - 2 * style.outline) : TextLines::endless;
    const float height = size.y > 0 ? size.y : TextLines::endless;
    for (fontSize = style.fontSize;; fontSize *= 0.96f) {
        const float widest = width / fontSize;
        auto lines = !style.wraps                   ? text.Break()
                     : style.align == Align::Center ? text.BreakEvenly(widest)
                                                    : text.Break(widest, !style.shrinks);
        if (!style.shrinks || fontSize <= Smallest || lines.empty()) return lines;
        const float letters = float(lines.size() - 1) * LineHeight + 1; // space above doesn't count
        const float fit = std::min(widest / TextLines::GetWidth(lines), height / fontSize / letters);
        if (fit > 0.999f) return lines;
        if (style.wraps) continue;
        fontSize = std::max(Smallest, fontSize * fit);
        return lines;
    }
}

TextLayout::TextLayout(const TextLines& text, const TextStyle& style, const Rect& rect) {
    const auto lines = Fit(text, style, rect.Size());
    const float horizontal = float(style.align) / 2;
    float y = rect.Center().y + (float(lines.size()) * LineHeight / 2 - Baseline) * fontSize;
    places.resize(text.GetGlyphs().size());
    for (const TextLines::Line& line : lines) {
        const float margin = style.outline * (1 - 2 * horizontal);
        float x = Lerp(rect.min.x, rect.max.x - line.width * fontSize, horizontal) + margin;
        for (std::size_t i = line.begin; i < line.end; ++i) {
            const FontFile::Glyph& glyph = text.GetGlyphs()[i];
            places[i] = Vec2{x, y} + glyph.offset * fontSize;
            x += glyph.advance * fontSize;
        }
        y -= LineHeight * fontSize;
    }
}

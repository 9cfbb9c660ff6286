#include "engine/text/Text.h"

#include "engine/base/Utf8.h"
#include "engine/picture/Painter.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "engine/text/GlyphCache.h"

#include <algorithm>
#include <span>

COMPONENT(Text);

void Text::Read(Element& element) {
    Drawable::Read(element);
    text = element.Text("text");
    fontSize = element.Number("fontSize", fontSize);
    outline = element.Number("outline", outline);
    outlineColor = element.Tint("outlineColor", outlineColor);
    align = element.Choice("align", {"left", "center", "right"}, align);
    wraps = element.Flag("wraps", wraps);
    shrinks = element.Flag("shrinks", shrinks);
    fits = element.Flag("fits", fits);
    mHasMarks = element.Flag("marks", mHasMarks);
}

void Text::CopyLook(Object& object) const {
    Text& copy = object.Add<Text>();
    copy.SetColors(*this);
    copy.text = text;
    static_cast<TextStyle&>(copy) = *this;
}

Vec2 Text::GetPreferredSize() const {
    Update();
    const float width = TextLines::GetWidth(mLines.Break()) * fontSize + 2 * outline;
    const float room = mRect.Size().x - 2 * outline;
    const float widest = wraps && room > 0 ? room / fontSize : TextLines::endless;
    return {width, float(mLines.Break(widest).size()) * TextLayout::LineHeight * fontSize};
}

float Text::GetFittedSize() const {
    Update();
    return mLayout.fontSize;
}

Rect Text::GetInk() const {
    Update();
    if (mLayout.places.empty()) return {};
    static constexpr float below = 0.2f, above = 0.7f; // of the font size, from the line on which the letters stand
    Rect ink{mLayout.places.front(), mLayout.places.front()};
    for (std::size_t i = 0; i < mLayout.places.size(); ++i) {
        const Vec2 from = mLayout.places[i] - Vec2{0, below * mLayout.fontSize};
        const Vec2 to = from + Vec2{mLines.GetGlyphs()[i].advance, below + above} * mLayout.fontSize;
        ink = {Min(ink.min, from), Max(ink.max, to)};
    }
    return ink;
}

void Text::Update() const {
    const Font* const wanted = &Font::Get(font);
    const Rect rect = GetObject().GetRect();
    const bool isSameText = mFont == wanted && mText == text && mStyle.wraps == wraps;
    if (isSameText && mRect == rect && mStyle == *this) return;
    if (!isSameText) {
        mFont = wanted;
        mText = text;
        ReadLetters();
    }
    mRect = rect;
    mStyle = *this;
    mLayout = TextLayout(mLines, *this, rect);
}

Vec2 Text::GetPlace(std::size_t letter) const {
    Update();
    const auto& glyphs = mLines.GetGlyphs();
    if (glyphs.empty()) return TextLayout(TextLines(U" ", *mFont), *this, mRect).places.front();
    for (std::size_t i = 0; i < glyphs.size(); ++i)
        if (glyphs[i].letter >= letter) return mLayout.places[i];
    return mLayout.places.back() + Vec2{glyphs.back().advance * mLayout.fontSize, 0};
}

void Text::ReadLetters() const {
    static constexpr std::u32string_view begin = U"<color=", end = U"</color>";
    std::u32string letters = DecodeUtf8(mText);
    std::erase(letters, U'\r');
    mTints.clear();
    for (std::size_t mark = 0; mHasMarks;) {
        mark = std::min(letters.find(begin, mark), letters.find(end, mark));
        if (mark == letters.npos) break;
        const std::size_t length = std::min(letters.find(U'>', mark), letters.size()) - mark;
        const std::string name = EncodeUtf8(letters.substr(mark, length).substr(begin.size())); // empty at an end
        mTints.push_back({mark, ParseColor(name)});
        letters.erase(mark, length + 1);
    }
    mLines = TextLines(letters, *mFont, wraps);
}

void Text::Draw(Painter& painter) const {
    Update();
    GlyphCache& cache = GlyphCache::GetInstance();
    const auto add = [&](float grow, Color plain, std::span<const Tint> tints) {
        Painter shapes = painter.ForShapes(mLayout.fontSize / GlyphCache::Resolution, grow);
        shapes.SetColor(plain);
        for (std::size_t i = 0; i < mLayout.places.size(); ++i) {
            const FontFile::Glyph& letter = mLines.GetGlyphs()[i];
            for (; !tints.empty() && tints[0].begin <= letter.letter; tints = tints.subspan(1))
                shapes.SetColor(tints[0].color.value_or(plain));
            const GlyphCache::Glyph& glyph = cache.Get(*letter.file, letter.id);
            if (!glyph.texture) continue;
            const Vec2 at = mLayout.places[i];
            const Rect place{at + glyph.place.min * mLayout.fontSize, at + glyph.place.max * mLayout.fontSize};
            shapes.AddShape(glyph.texture, place, glyph.part);
        }
    };
    const float reach = outline * mLayout.fontSize / fontSize; // it shrinks with the letters
    if (outline > 0) add(reach, outlineColor, {});
    add(0, {color.r, color.g, color.b}, mTints); // the painter fades it
}

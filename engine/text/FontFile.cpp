#include "engine/text/FontFile.h"

#include "engine/base/Assets.h"
#include "engine/base/Curves.h"

#include <hb-ot.h>
#include <hb.h>

#include <cmath>

static constexpr int unit = 1 << 16; // HarfBuzz counts in whole numbers

static hb_font_t* Open(const std::string& path, float size) {
    const std::string bytes = Assets::Read(path).value_or("");
    hb_blob_t* blob = hb_blob_create(bytes.data(), unsigned(bytes.size()), HB_MEMORY_MODE_DUPLICATE, nullptr, nullptr);
    hb_face_t* face = hb_face_create(blob, 0);
    hb_font_t* font = hb_font_create(face);
    hb_ot_font_set_funcs(font);
    hb_font_set_scale(font, int(size * unit), int(size * unit));
    hb_face_destroy(face);
    hb_blob_destroy(blob);
    return font;
}

hb_font_t* FontFile::GetFont() const {
    if (!mFont) mFont = {Open(mPath, mLook.size), hb_font_destroy};
    return mFont.get();
}

bool FontFile::Has(char32_t letter) const {
    hb_codepoint_t glyph;
    return hb_font_get_nominal_glyph(GetFont(), letter, &glyph);
}

void FontFile::Shape(std::u32string_view text, std::size_t begin, std::size_t end, std::vector<Glyph>& glyphs) const {
    const std::unique_ptr<hb_buffer_t, void (*)(hb_buffer_t*)> buffer(hb_buffer_create(), hb_buffer_destroy);
    hb_buffer_add_utf32(buffer.get(), reinterpret_cast<const std::uint32_t*>(text.data()), int(text.size()),
                        unsigned(begin), int(end - begin));
    hb_buffer_set_direction(buffer.get(), HB_DIRECTION_LTR);
    hb_buffer_guess_segment_properties(buffer.get());
    hb_shape(GetFont(), buffer.get(), nullptr, 0);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(buffer.get(), &count);
    const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer.get(), &count);
    for (unsigned i = 0; i < count; ++i) {
        const Vec2 offset = Vec2{float(places[i].x_offset), float(places[i].y_offset)} * (1.f / unit);
        const float advance = infos[i].codepoint ? float(places[i].x_advance) / unit : 0; // 0 is for unknown letters
        const bool isMark = advance == 0; // it stands on the letter before it
        glyphs.push_back({this, infos[i].codepoint, infos[i].cluster,
                          offset + Vec2{isMark ? -mLook.gap / 2 : mLook.gap / 2, mLook.growth},
                          isMark ? 0 : advance + mLook.gap});
    }
}

// Called by HarfBuzz for each piece of an outline. Curves become lines that are short enough for the largest text.
namespace {
struct Pen {
    std::vector<DistanceField::Edge> lines;
    Vec2 at;

    void LineTo(Vec2 to) {
        if (to != at) lines.push_back({at, to});
        at = to;
    }
    void CurveTo(Vec2 a, Vec2 b, Vec2 to) {
        const Vec2 from = at;
        const float bend = ((from - a * 2 + b).Length() + (a - b * 2 + to).Length()) / unit;
        const int count = 1 + int(std::sqrt(bend) * 16);
        for (int i = 1; i <= count; ++i) LineTo(BezierCurve::GetCubicPoint(float(i) / float(count), from, a, b, to));
    }
};
} // namespace

static hb_draw_funcs_t* GetPenFunctions() {
    static hb_draw_funcs_t* const functions = [] {
        hb_draw_funcs_t* made = hb_draw_funcs_create();
        hb_draw_funcs_set_move_to_func(
            made,
            [](auto*, void* pen, auto*, float x, float y, void*) {
                static_cast<Pen*>(pen)->at = {x, y};
            },
            nullptr, nullptr);
        hb_draw_funcs_set_line_to_func(
            made,
            [](auto*, void* pen, auto*, float x, float y, void*) {
                static_cast<Pen*>(pen)->LineTo({x, y});
            },
            nullptr, nullptr);
        hb_draw_funcs_set_cubic_to_func(
            made,
            [](auto*, void* pen, auto*, float ax, float ay, float bx, float by, float x, float y, void*) {
                static_cast<Pen*>(pen)->CurveTo({ax, ay}, {bx, by}, {x, y});
            },
            nullptr, nullptr);
        return made;
    }();
    return functions;
}

std::vector<DistanceField::Edge> FontFile::GetOutline(std::uint32_t id) const {
    Pen pen;
#if HB_VERSION_ATLEAST(7, 0, 0) // which gave it another name
    hb_font_draw_glyph(GetFont(), id, GetPenFunctions(), &pen);
#else
    hb_font_get_glyph_shape(GetFont(), id, GetPenFunctions(), &pen);
#endif
    for (DistanceField::Edge& line : pen.lines) line = {line.from * (1.f / unit), line.to * (1.f / unit)};
    return std::move(pen.lines);
}

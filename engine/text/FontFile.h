// One font file: which letters it has, how they stand beside each other, and their outlines.
//
// All lengths are parts of the font size, so what is found out once holds for a text of any size.
#pragma once

#include "engine/render/DistanceField.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

struct hb_font_t;

class FontFile {
public:
    // Lets the letters of several fonts look like those of one.
    struct Look {
        float size = 1;
        float growth = 0; // of every letter on all sides, which rounds its corners
        float gap = 0;    // between two letters
    };
    // Among the assets; it is read when somebody asks for a letter. A missing file has none.
    FontFile(std::string path, Look look) : mPath(std::move(path)), mLook(look) {}
    const Look& GetLook() const { return mLook; }

    bool Has(char32_t letter) const;

    struct Glyph {
        const FontFile* file;
        std::uint32_t id;
        std::uint32_t letter; // the first of the letters that it stands for, counted in the whole text
        Vec2 offset;          // from where it would stand
        float advance;        // to the next
    };
    // Appends the glyphs of a part of a text.
    void Shape(std::u32string_view text, std::size_t begin, std::size_t end, std::vector<Glyph>& glyphs) const;

    // The edges of a glyph as short lines from point to point.
    std::vector<DistanceField::Edge> GetOutline(std::uint32_t id) const;

private:
    hb_font_t* GetFont() const;

    std::string mPath;
    Look mLook;
    mutable std::unique_ptr<hb_font_t, void (*)(hb_font_t*)> mFont{nullptr, nullptr};
};

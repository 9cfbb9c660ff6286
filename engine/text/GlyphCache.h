// The glyphs that have been drawn so far, in a few large textures.
#pragma once

#include "engine/render/Renderer.h"
#include "engine/text/FontFile.h"

#include <cstdint>
#include <map>
#include <optional>
#include <vector>

class GlyphCache {
public:
    static GlyphCache& GetInstance();

    struct Glyph {
        TextureId texture = 0; // of distances
        Rect place;            // from where the glyph stands, as parts of the font size; empty for a space
        Rect part;             // of the texture
    };
    const Glyph& Get(const FontFile& file, std::uint32_t id);

    // How many pixels of the textures make a letter as high as its font size.
    static constexpr float Resolution = 64;

private:
    Glyph Make(const FontFile& file, std::uint32_t id);
    void FindPlace(int width, int height);

    std::map<const FontFile*, std::vector<std::optional<Glyph>>> mGlyphs; // by their ids
    int mRenderer = Renderer::GetInstance().number;                       // whose textures they are
    TextureId mPage = 0;                                                  // the one that is being filled, row by row
    int mX = 0, mY = 0, mRowHeight = 0;
};

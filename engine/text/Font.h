// What a text is set in: several font files, of which the first that has a letter draws it.
//
// Latin letters and digits look the same in all languages. Chinese, Japanese and Korean share many signs but write them
// a little differently, so each has a font of its own that prefers its forms.
#pragma once

#include "engine/text/FontFile.h"

#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

class Font {
public:
    // For a language such as "zh-Hans", "zh-Hant", "ja" or "ko". Any other name gives the one for the player's
    // language. It stays as long as the game.
    static const Font& Get(std::string_view name = "");
    static void SetLanguage(std::string_view language) { PlayersLanguage() = language; } // texts follow at once

    bool Has(char32_t letter) const; // others are left out of every text

    // The glyphs of a text in a row.
    std::vector<FontFile::Glyph> Shape(std::u32string_view text) const;

private:
    static std::string& PlayersLanguage();
    const FontFile* Choose(char32_t letter, const FontFile* neighbour) const;
    std::vector<FontFile::Glyph> ShapeAnew(std::u32string_view text, const FontFile* file) const;
    void Remember(std::u32string_view text, std::span<const FontFile::Glyph> run, const FontFile* before) const;

    std::vector<const FontFile*> mFiles;
    struct Known {
        std::optional<const FontFile*> before; // that of its neighbour, if it is a companion
        FontFile::Glyph glyph;
    };
    mutable std::unordered_map<std::uint64_t, Known> mKnown; // by the letter and the next one
};

#include "engine/text/Font.h"

#include <hb.h>

#include <algorithm>
#include <array>
#include <iterator>
#include <utility>

static constexpr std::string_view languages[] = {"zh-Hans", "zh-Hant", "ja", "ko"};

std::string& Font::PlayersLanguage() {
    static std::string language;
    return language;
}

const Font& Font::Get(std::string_view name) {
    static const auto fonts = [] {
        // The fonts of other scripts are thinner, and grow until they are as heavy as the Latin letters.
        static const FontFile latin("fonts/latin.otf", {});
        static const FontFile cyrillic("fonts/cyrillic.otf", {.size = 0.92f, .growth = 0.028f, .gap = 0.03f});
        static constexpr FontFile::Look signs{.growth = 0.016f};
        static const FontFile others[] = {FontFile("fonts/zh-Hans.otf", signs), FontFile("fonts/zh-Hant.otf", signs),
                                          FontFile("fonts/ja.otf", signs), FontFile("fonts/ko.otf", signs)};
        std::array<Font, std::size(languages)> made;
        for (std::size_t preferred = 0; preferred < std::size(languages); ++preferred) {
            Font& font = made[preferred];
            font.mFiles = {&latin, &cyrillic, &others[preferred]};
            for (const FontFile& other : others)
                if (&other != &others[preferred]) font.mFiles.push_back(&other);
        }
        return made;
    }();
    for (const std::string_view language : {name, std::string_view(PlayersLanguage())})
        for (std::size_t i = 0; i < fonts.size(); ++i)
            if (languages[i] == language) return fonts[i];
    return fonts[0];
}

// Spaces, points and accents look right only in the font of the word that they belong to.
static bool IsCompanion(char32_t letter) {
    switch (hb_unicode_general_category(hb_unicode_funcs_get_default(), letter)) {
        case HB_UNICODE_GENERAL_CATEGORY_UPPERCASE_LETTER:
        case HB_UNICODE_GENERAL_CATEGORY_LOWERCASE_LETTER:
        case HB_UNICODE_GENERAL_CATEGORY_TITLECASE_LETTER:
        case HB_UNICODE_GENERAL_CATEGORY_MODIFIER_LETTER:
        case HB_UNICODE_GENERAL_CATEGORY_OTHER_LETTER:
        case HB_UNICODE_GENERAL_CATEGORY_DECIMAL_NUMBER: return false;
        default: return true;
    }
}

bool Font::Has(char32_t letter) const {
    return std::ranges::any_of(mFiles, [&](const FontFile* file) { return file->Has(letter); });
}

const FontFile* Font::Choose(char32_t letter, const FontFile* neighbour) const {
    if (neighbour && IsCompanion(letter) && neighbour->Has(letter)) return neighbour;
    const auto found = std::ranges::find_if(mFiles, [&](const FontFile* file) { return file->Has(letter); });
    return found == mFiles.end() ? mFiles.front() : *found;
}

static std::uint64_t GetPair(std::u32string_view text, std::size_t i) {
    return std::uint64_t(text[i]) << 32 | (i + 1 < text.size() ? text[i + 1] : 0);
}

// Unless letters are joined, each depends only on the next one, and a companion on the font before it. So what HarfBuzz has
// said of a letter holds in every text, and a counter that runs needn't ask it again.
std::vector<FontFile::Glyph> Font::Shape(std::u32string_view text) const {
    const auto word = std::ranges::find_if_not(text, IsCompanion); // what stands before it takes its font
    const FontFile* const first = word == text.begin() || word == text.end() ? nullptr : Choose(*word, nullptr);
    const FontFile* file = first;
    std::vector<FontFile::Glyph> glyphs;
    glyphs.reserve(text.size());
    for (std::size_t i = 0; i < text.size(); ++i) {
        const auto known = mKnown.find(GetPair(text, i));
        if (known == mKnown.end() || known->second.before.value_or(file) != file) return ShapeAnew(text, first);
        glyphs.push_back(known->second.glyph);
        glyphs.back().letter = i;
        file = glyphs.back().file;
    }
    return glyphs;
}

std::vector<FontFile::Glyph> Font::ShapeAnew(std::u32string_view text, const FontFile* file) const {
    std::vector<FontFile::Glyph> glyphs;
    for (std::size_t begin = 0; begin < text.size();) {
        const FontFile* const before = std::exchange(file, Choose(text[begin], file));
        std::size_t end = begin + 1;
        while (end < text.size() && Choose(text[end], file) == file) ++end;
        const std::size_t known = glyphs.size();
        file->Shape(text, begin, end, glyphs);
        if (glyphs.size() - known == end - begin) Remember(text, std::span(glyphs).subspan(known), before);
        begin = end;
    }
    return glyphs;
}

void Font::Remember(std::u32string_view text, std::span<const FontFile::Glyph> run, const FontFile* before) const {
    for (std::size_t i = 0; i < run.size(); ++i) // a mark stands on the letter before it
        if (run[i].letter != run[0].letter + i || run[i].advance == 0) return;
    for (const FontFile::Glyph& glyph : run) {
        const std::optional neighbour(std::exchange(before, glyph.file));
        mKnown.insert_or_assign(GetPair(text, glyph.letter),
                                Known{IsCompanion(text[glyph.letter]) ? neighbour : std::nullopt, glyph});
    }
}

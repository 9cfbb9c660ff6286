#include "engine/text/Font.h"

#include <hb.h>

#include <algorithm>
#include <iterator>
#include <map>

static constexpr const char* languages[] = {"zh-Hans", "zh-Hant", "ja", "ko"};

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
        std::map<std::string, Font, std::less<>> made;
        for (std::size_t preferred = 0; preferred < std::size(languages); ++preferred) {
            Font& font = made[languages[preferred]];
            font.mFiles = {&latin, &cyrillic, &others[preferred]};
            for (const FontFile& other : others)
                if (&other != &others[preferred]) font.mFiles.push_back(&other);
        }
        return made;
    }();
    for (const std::string_view language : {name, std::string_view(PlayersLanguage())})
        if (const auto found = fonts.find(language); found != fonts.end()) return found->second;
    return fonts.at(languages[0]);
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

std::vector<FontFile::Glyph> Font::Shape(std::u32string_view text) const {
    std::vector<FontFile::Glyph> glyphs;
    const auto firstWord = std::ranges::find_if_not(text, IsCompanion);
    const FontFile* file = firstWord == text.end() ? nullptr : Choose(*firstWord, nullptr);
    for (std::size_t begin = 0; begin < text.size();) {
        file = Choose(text[begin], file);
        std::size_t end = begin + 1;
        while (end < text.size() && Choose(text[end], file) == file) ++end;
        file->Shape(text, begin, end, glyphs);
        begin = end;
    }
    return glyphs;
}

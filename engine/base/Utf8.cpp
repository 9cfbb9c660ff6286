#include "engine/base/Utf8.h"

#include <bit>

static constexpr char32_t replacement = 0xFFFD;

std::u32string DecodeUtf8(std::string_view text) {
    static constexpr char32_t least[] = {0, 0, 0x80, 0x800, 0x10000}; // longer forms of a letter are invalid
    std::u32string letters;
    letters.reserve(text.size());
    for (std::size_t i = 0; i < text.size();) {
        const auto first = static_cast<unsigned char>(text[i++]);
        const int length = first < 0x80 ? 1 : std::countl_one(first);
        if (length == 1 && first < 0x80) {
            letters += first;
            continue;
        }
        char32_t letter = first & (0x7F >> length);
        int read = 1;
        for (; read < length && i < text.size() && (text[i] & 0xC0) == 0x80; ++read)
            letter = letter << 6 | (text[i++] & 0x3F);
        const bool isValid = length >= 2 && length <= 4 && read == length && letter >= least[length] &&
                             letter <= 0x10FFFF && (letter < 0xD800 || letter > 0xDFFF);
        letters += isValid ? letter : replacement;
    }
    return letters;
}

std::string EncodeUtf8(std::u32string_view letters) {
    std::string text;
    for (const char32_t letter : letters) {
        const int more = letter < 0x80 ? 0 : letter < 0x800 ? 1 : letter < 0x10000 ? 2 : 3;
        text += char(more ? (0xF00 >> (more + 1) & 0xFF) | letter >> 6 * more : letter);
        for (int i = more - 1; i >= 0; --i) text += char(0x80 | (letter >> 6 * i & 0x3F));
    }
    return text;
}

// Texts fall into lines as readers of their language expect.
#include "engine/base/Utf8.h"
#include "engine/text/TextLines.h"

#include <gtest/gtest.h>

// The lines of a text that is broken at a width, with "|" between them.
static std::string Break(std::string_view text, float width, bool cuts = false) {
    const std::u32string letters = DecodeUtf8(text);
    const TextLines lines(letters, Font::Get("ja"));
    const auto start = [&](std::size_t glyph) {
        return glyph < lines.GetGlyphs().size() ? lines.GetGlyphs()[glyph].letter : letters.size();
    };
    std::string all;
    for (const auto& line : lines.Break(width, cuts)) {
        if (!all.empty()) all += '|';
        all += EncodeUtf8(letters.substr(start(line.begin), start(line.end) - start(line.begin)));
    }
    return all;
}

TEST(TextLines, EndWhereTheLanguageAllowsIt) {
    static constexpr struct {
        const char* text;
        float width;
        const char* lines;
    } cases[] = {
        {"Tap the cubes", 100, "Tap the cubes"},
        {"Tap the cubes", 4, "Tap the |cubes"},
        {"Tap\nthe cubes", 100, "Tap\n|the cubes"},
        {"Unbreakable", 2, "Unbreakable"}, // sticks out
        {"Собери кубики!", 5, "Собери |кубики!"},
        {"开始游戏吧", 3.1f, "开始游|戏吧"},         // between any two signs
        {"开始游戏。吧", 4.1f, "开始游|戏。吧"},     // but no line begins with a full stop
        {"ゲーム「開始」", 4.1f, "ゲーム|「開始」"}, // nor ends with an opening bracket
        {"게임시작", 2.1f, "게임|시작"},
        {"キューブを\u200b消そう！", 6.1f, "キューブを\u200b|消そう！"}, // marked phrases stay whole
    };
    for (const auto& [text, width, lines] : cases) EXPECT_EQ(Break(text, width), lines);
    EXPECT_EQ(Break("Unbreakable", 2.8f, true), "Unbre|akable");
}

TEST(TextLines, AreEvenWhenAsked) {
    const TextLines lines(U"Do you want to leave?\nYour moves and boosters won't come back to you", Font::Get());
    const auto even = lines.BreakEvenly(lines.Break()[0].width * 0.95f);
    ASSERT_GE(even.size(), 4); // the second paragraph needs all the room
    EXPECT_NEAR(even[0].width, even[1].width, even[0].width * 0.3f);
}

TEST(Font, DrawsEachWordWithOneFile) {
    const auto files = [](std::u32string_view text) {
        std::vector<const FontFile*> used;
        for (const auto& glyph : Font::Get("ko").Shape(text))
            if (used.empty() || used.back() != glyph.file) used.push_back(glyph.file);
        return used;
    };
    EXPECT_EQ(files(U"Level 27, été!").size(), 1);
    EXPECT_EQ(files(U"Уровень, да!").size(), 1);
    EXPECT_EQ(files(U"“레벨”").size(), 1);
    EXPECT_EQ(files(U"레벨 27").size(), 2);
    EXPECT_EQ(files(U"\U0001F600\x0E01").size(), 1); // letters that no file has are tolerated
}

TEST(Font, SetsKnownPairsAsInAnyText) {
    const auto place = [](std::u32string_view text, std::u32string_view behind) {
        std::vector<std::pair<std::size_t, float>> places;
        for (const auto& glyph : Font::Get("ko").Shape(std::u32string(text).append(behind)))
            if (glyph.letter < text.size()) places.emplace_back(glyph.letter, glyph.advance);
        return places;
    };
    for (const std::u32string_view text : {U"AVATAR 1:47", U"office fi", U"T\u200bo"}) {
        place(text, U" "); // learns it
        EXPECT_EQ(place(text, U" "), place(text, U" e\u0301")) << "an accent lets the whole be set anew";
    }
}

TEST(TextLines, TakeAnyLetter) {
    for (const char* text :
         {"Ann \U0001F1E9\U0001F1EA", "\U0001F469\u200D\U0001F467 & me", "\u0E44\u0E17\u0E22", "\uFFFD"})
        EXPECT_EQ(Break(text, 100), text);
    const auto width = [](std::u32string_view text) {
        return TextLines::GetWidth(TextLines(text, Font::Get()).Break());
    };
    EXPECT_EQ(width(U"Ann\U0001F1E9\U0001F1EA"), width(U"Ann")) << "what no font has takes no room";
}

TEST(Utf8, SurvivesWhatIsNotValid) {
    EXPECT_EQ(DecodeUtf8("aé开\xF0\x9F\x98\x80"), U"aé开\U0001F600");
    EXPECT_EQ(EncodeUtf8(U"aé开\U0001F600"), "aé开\xF0\x9F\x98\x80");
    EXPECT_EQ(DecodeUtf8("\xE5\xBC"
                         "a\xFF\xC0\x80"),
              U"\xFFFD"
              U"a\xFFFD\xFFFD");
    EXPECT_EQ(DecodeUtf8("\xED\xA0\x80"), U"\xFFFD");
}

// Everything that a designer may get to read has been translated.
#include "game/editor/InChinese.h"

#include "engine/base/Assets.h"
#include "engine/base/File.h"

#include <gtest/gtest.h>

#include <cctype>
#include <regex>

static bool HasLetters(const std::string& text) {
    return std::ranges::any_of(text, [](unsigned char letter) { return std::isalpha(letter) && letter < 128; });
}

TEST(InChinese, EveryFaultOfALevelHasItsSentence) {
    int count = 0;
    for (const char* const source : {"LevelFault.cpp", "LevelFile.cpp"}) {
        std::string code = ReadFile(Assets::GetTemplateFolder() / "board/level" / source).value_or("");
        code = std::regex_replace(code, std::regex("//.*|#include.*|\"\\s*\\n\\s*\""), "");
        const std::regex text("\"([^\"]*)\"");
        for (std::sregex_iterator found(code.begin(), code.end(), text), end; found != end; ++found) {
            const std::string sentence = (*found)[1];
            if (sentence.find(' ') == sentence.npos) continue;
            EXPECT_FALSE(HasLetters(InChinese(sentence))) << sentence;
            ++count;
        }
    }
    EXPECT_GT(count, 20);
    EXPECT_EQ(InChinese("its cell 48, 50 is there twice"), "格子 48 50 重复出现");
    EXPECT_EQ(InChinese("there is already a file /levels/a b.bytes"), "目标文件已存在：/levels/a b.bytes");
}

// The font of each language has all letters of its texts.
#include "engine/base/Utf8.h"
#include "engine/text/FontFile.h"
#include "game/app/texts/LanguageType.h"

#include <gtest/gtest.h>

#include <fstream>
#include <sstream>

TEST(Texts, HaveAllLettersInTheirLanguagesFont) {
    const FontFile latin("fonts/latin.otf", {}), cyrillic("fonts/cyrillic.otf", {});
    std::vector<std::filesystem::path> sources;
    for (const char* folder : {"assets/texts", "assets/levels"})
        for (const auto& file : std::filesystem::directory_iterator(folder))
            if (file.path().extension() == ".txt") sources.push_back(file.path());

    int checked = 0;
    for (const Language& row : Languages) {
        const std::string language = row.code;
        const bool hasOwn = language.size() > 2 || language == "ja" || language == "ko";
        const FontFile own("fonts/" + (hasOwn ? language : "zh-Hans") + ".otf", {});
        const auto check = [&](const std::string& text) {
            ++checked;
            for (const char32_t letter : DecodeUtf8(text))
                if (!latin.Has(letter) && !cyrillic.Has(letter) && !own.Has(letter))
                    ADD_FAILURE() << EncodeUtf8({&letter, 1}) << " in " << text;
        };
        check(row.ownName);
        for (const auto& source : sources) {
            std::ifstream lines(source);
            for (std::string line; std::getline(lines, line);)
                if (line.starts_with(language + " ")) check(line);
        }
    }
    EXPECT_GT(checked, 1000);
}

// Labels find their words, and follow the language while nobody has written anything else on them.
#include "game/app/widgets/Label.h"

#include "engine/base/File.h"
#include "engine/scene/World.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/widgets/Tint.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <regex>

class LabelTest : public testing::Test {
protected:
    LabelTest() { language.LoadTable(); }
    ~LabelTest() override { language.SetCurrentLanguage(LanguageType::English); }

    World world;
    LanguageManager& language = LanguageManager::GetInstance();
    Label& label = world.GetRoot().AddChild("TextMoveNum").Add<Label>();
};

TEST_F(LabelTest, FollowsTheLanguage) {
    label.Show("{Level} 12");
    EXPECT_EQ(label.text, "Level 12");
    language.SetCurrentLanguage(LanguageType::Russian);
    EXPECT_EQ(label.text, "Уровень 12");
    label.Show("{no such key}!");
    EXPECT_EQ(label.text, "Уровень 12");
    label.Show("{UnlockAtLv55}", "55", "155");
    EXPECT_EQ(label.text, "Откроется после уровня 155!");
    label.text = "Anna {Level}";
    language.SetCurrentLanguage(LanguageType::German);
    EXPECT_EQ(label.text, "Anna {Level}");
}

TEST_F(LabelTest, ADimmedDisplayKeepsItsOwnColours) {
    label.color.a = 0.5f;
    Text& other = world.GetRoot().AddChild("other").Add<Text>();
    other.color.a = 0.5f;
    CommonHelper::TintHierarchy(&world.GetRoot(), CommonHelper::DimColor);
    EXPECT_FLOAT_EQ(label.color.b, 0.43f * 0.4f);
    EXPECT_FLOAT_EQ(label.color.a, 1);
    EXPECT_EQ(other.color, (Color{0.4f, 0.4f, 0.4f, 0.5f}));
    CommonHelper::TintHierarchy(&world.GetRoot(), {});
    EXPECT_EQ(label.color, (Color{1, 0.96f, 0.43f, 1}));
}

// A label without its text would only be missed by somebody who gets that far.
TEST(Texts, AllThatTemplatesNameAreWritten) {
    LanguageManager& language = LanguageManager::GetInstance();
    language.LoadTable();
    const std::regex words(R"(="[^"]*\{(\w+)\})");
    int count = 0;
    for (const auto& entry : std::filesystem::recursive_directory_iterator("game")) {
        if (entry.path().extension() != ".xml") continue;
        const std::string text = ReadFile(entry.path()).value_or("");
        const std::string xml = std::regex_replace(text, std::regex("<!--[^]*?-->"), "");
        for (std::sregex_iterator found(xml.begin(), xml.end(), words), end; found != end; ++found, ++count)
            EXPECT_TRUE(language.GetText((*found)[1].str())) << entry.path();
    }
    EXPECT_GT(count, 10);
}

// Guide files: what is written comes back, and damaged ones give no guide.
#include "game/board/level/GuideInfo.h"

#include "engine/base/Random.h"

#include <gtest/gtest.h>

TEST(GuideInfo, ComesBackAndSurvivesAnyDamage) {
    GuideInfo guide;
    guide.mText.mEnglish = "Tap\r\nhere";
    guide.mText.mKorean = "\uc5ec\uae30";
    guide.mCells = {{46, 45}, {47, 45}};
    const std::string bytes = WriteGuideFile(guide);
    auto read = ReadGuideFile(bytes);
    ASSERT_TRUE(read);
    EXPECT_EQ(read->mCells, guide.mCells);
    EXPECT_EQ(read->mText.GetText(LanguageType::Korean), guide.mText.mKorean);
    EXPECT_EQ(read->mText.GetText(LanguageType(10)), "");
    EXPECT_TRUE(read->mText.IsAnyTextMissing());
    read->mText.StripLineBreaks();
    EXPECT_EQ(read->mText.mEnglish, "Taphere");

    for (std::size_t length = 0; length < bytes.size(); ++length) EXPECT_FALSE(ReadGuideFile(bytes.substr(0, length)));
    Random random(7);
    for (int run = 0; run < 20000; ++run) {
        std::string damaged = bytes;
        damaged[std::size_t(random.Range(0, int(bytes.size())))] = char(random.Range(0, 256));
        ReadGuideFile(damaged);
    }
}

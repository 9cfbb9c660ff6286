// Texts from outside are read whole or not at all.
#include "engine/base/Strings.h"

#include <gtest/gtest.h>

TEST(Strings, SplitKeepsEmptyParts) {
    using Parts = std::vector<std::string_view>;
    EXPECT_EQ(Split("3,,1,", ','), (Parts{"3", "", "1", ""}));
    EXPECT_EQ(Split("", ','), Parts{""});
}

TEST(Strings, ReadsOnlyWholeNumbers) {
    EXPECT_EQ(ParseInt(" -12\r\n"), -12);
    for (const char* text : {"", " ", "12a", "1 2", "1.5", "99999999999", "+5"}) EXPECT_FALSE(ParseInt(text)) << text;
    EXPECT_EQ(ParseFloat("4.5"), 4.5f);
    EXPECT_FALSE(ParseFloat("4,5"));
}

// Labels keep to their rectangle.
#include "engine/scene/World.h"
#include "engine/text/Text.h"

#include <gtest/gtest.h>

namespace {
struct TextTest : testing::Test {
    World world;
    Text& text = world.GetRoot().AddChild("text").Add<Text>();

    TextLayout Arrange(std::u32string_view letters) const {
        return TextLayout(TextLines(letters, Font::Get()), text, text.GetObject().GetRect());
    }
};
} // namespace

TEST_F(TextTest, ShrinksToItsRectangle) {
    text.GetObject().SetSize({200, 60});
    EXPECT_EQ(Arrange(U"OK").fontSize, text.fontSize);

    const TextLayout shrunk = Arrange(U"Geschwindigkeitsbegrenzung");
    EXPECT_LT(shrunk.fontSize, text.fontSize);
    EXPECT_GT(shrunk.places.front().x, -101);
    EXPECT_LT(shrunk.places.back().x, 100);

    text.wraps = true;
    const TextLayout wrapped =
        Arrange(U"This is far too much for two lines of such a small label, and still it has to fit");
    EXPECT_LT(wrapped.fontSize, text.fontSize);
    for (const Vec2 place : wrapped.places) {
        EXPECT_GT(place.x, -101);
        EXPECT_LT(place.x, 101);
        EXPECT_LT(std::abs(place.y), 30);
    }
}

TEST_F(TextTest, SaysHowMuchRoomItWants) {
    text.text = "Collect 27 cubes";
    const Vec2 whole = text.GetPreferredSize();
    EXPECT_FLOAT_EQ(whole.y, 40);
    text.text = "<color=#ff0000>Collect</color> 27 cubes"; // marks take no room
    EXPECT_EQ(text.GetPreferredSize(), whole);

    text.wraps = true;
    text.GetObject().SetSize({whole.x, 10});
    EXPECT_EQ(text.GetPreferredSize(), whole); // what fits exactly stays in one line
    text.GetObject().SetSize({whole.x * 0.7f, 10});
    EXPECT_EQ(text.GetPreferredSize(), Vec2(whole.x, 80));
    text.text.clear();
    EXPECT_EQ(text.GetPreferredSize(), Vec2());
}

// What the player does with a text field.
#include "engine/scene/World.h"
#include "engine/text/InputField.h"

#include <gtest/gtest.h>

namespace {
struct InputFieldTest : testing::Test {
    World world;
    InputField& field = world.GetRoot().AddChild("field").Add<InputField>();
    std::string ended;

    InputFieldTest() {
        world.SetCanvasSize({720, 1280});
        field.GetObject().SetSize({300, 60});
        field.align = Align::Left;
        field.onEnded = {&field, [this](const std::string& text) { ended += text + ";"; }};
        world.Tick();
    }
    void Tap(Vec2 fromMiddle) {
        world.Tap(Vec2{360, 640} + fromMiddle);
        world.Tick();
    }
    void Type(std::initializer_list<KeyEvent> events) {
        for (const KeyEvent& event : events) world.GetInput().Type(event);
        world.Tick();
    }
};
} // namespace

TEST_F(InputFieldTest, IsEditedLetterByLetter) {
    Type({{Key::Text, "nobody listens"}});
    EXPECT_EQ(field.text, "");
    Tap({});
    Type({{Key::Text, "Яндекс"}, {Key::Backspace, ""}, {Key::Home, ""}, {Key::Delete, ""}, {Key::Text, "小"}});
    EXPECT_EQ(field.text, "小ндек");
    Type({{Key::Right, ""}, {Key::Text, "<color=#ff0000>\n"}, {Key::End, ""}, {Key::Left, ""}, {Key::Delete, ""}});
    EXPECT_EQ(field.text, "小н<color=#ff0000>де");
    field.text = "ab"; // by code: the caret stood further right
    Type({{Key::Text, "c"}});
    EXPECT_EQ(field.text, "abc");
    Tap({-148, 0}); // the first letter
    Type({{Key::Text, "0"}});
    EXPECT_EQ(field.text, "0abc");
    EXPECT_EQ(ended, "");
}

TEST_F(InputFieldTest, TheFirstKeyReplacesWhatATapHasSelected) {
    field.selects = true;
    const auto edit = [&](std::initializer_list<KeyEvent> events) {
        Tap({0, 200});
        field.text = "12";
        Tap({});
        Tap({}); // many tap twice
        Type(events);
        return field.text;
    };
    EXPECT_EQ(edit({{Key::Text, "3"}, {Key::Text, "4"}}), "34");
    EXPECT_EQ(edit({{Key::Backspace, ""}}), "");
    EXPECT_EQ(edit({{Key::Right, ""}, {Key::Text, "3"}}), "123"); // somebody wants to mend it
    Tap({-148, 0});
    Type({{Key::Text, "0"}});
    EXPECT_EQ(field.text, "0123");
}

TEST_F(InputFieldTest, TakesNoMoreThanItsLimit) {
    field.limit = 4;
    field.Edit();
    Type({{Key::Text, "äöü"}, {Key::Home, ""}, {Key::Text, "123"}});
    EXPECT_EQ(field.text, "1äöü");
}

TEST_F(InputFieldTest, EndsOnceHoweverThePlayerLeaves) {
    const std::function<void()> ways[] = {
        [&] {
            Type({{Key::Enter, ""}});
        },
        [&] {
            Type({{Key::Back, ""}});
        },
        [&] {
            Tap({0, 200});
        },
        [&] { field.GetObject().SetActive(false); },
    };
    for (const auto& leave : ways) {
        field.GetObject().SetActive(true);
        field.text = "";
        field.Edit();
        Type({{Key::Text, "7"}});
        leave();
        Type({{Key::Text, "8"}});
        EXPECT_EQ(std::exchange(ended, ""), "7;");
    }
}

TEST_F(InputFieldTest, ShowsItsHintWhileEmpty) {
    const Object& hint = field.GetObject().AddChild("hint");
    field.Edit();
    Type({{Key::Text, "a"}});
    EXPECT_FALSE(hint.IsShown());
    Type({{Key::Backspace, ""}});
    EXPECT_TRUE(hint.IsShown());
}

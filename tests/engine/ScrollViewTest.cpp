// A list of buttons under a finger.
#include "engine/layout/Column.h"
#include "engine/layout/ScrollView.h"
#include "engine/scene/World.h"

#include <gtest/gtest.h>

namespace {
// Writes down what happens to it.
struct Button : Component {
    std::string heard;

    bool OnPointer(const PointerEvent& event) override {
        if (event.kind == PointerKind::Press) heard += "press ";
        if (event.kind == PointerKind::Release) heard += "release ";
        if (event.kind == PointerKind::Click) heard += "click ";
        return event.kind <= PointerKind::Click;
    }
};

// Ten buttons, 100 high each, in a view of 300.
struct ScrollViewTest : testing::Test {
    World world;
    ScrollView& view = world.GetRoot().AddChild("view").Add<ScrollView>();
    Object& content = view.GetObject().AddChild("content");
    std::vector<Button*> buttons;
    int reports = 0;

    ScrollViewTest() {
        world.SetCanvasSize({720, 1280});
        view.GetObject().SetSize({200, 300});
        content.SetAnchors({0.5f, 1}, {0.5f, 1});
        content.pivot = {0.5f, 1};
        content.SetSize({200, 1000});
        content.SetAnchoredPosition({});
        content.Add<Column>();
        for (int i = 0; i < 10; ++i) {
            Object& button = content.AddChild("button");
            button.SetSize({200, 100});
            button.catchesTaps = true;
            buttons.push_back(&button.Add<Button>());
        }
        view.onScrolled.Add({&view, [this] { ++reports; }});
        Wait(1);
    }
    void Wait(int ticks) {
        for (int i = 0; i < ticks; ++i) world.Tick();
    }
    void Drag(float distance, int ticks) {
        const Vec2 from{360, 640};
        world.GetInput().Press(from);
        for (int i = 1; i <= ticks; ++i) {
            world.GetInput().Move(from + Vec2{0, distance * float(i) / float(ticks)});
            Wait(1);
        }
        world.GetInput().Release(from + Vec2{0, distance});
        Wait(1);
    }
};
} // namespace

TEST_F(ScrollViewTest, TakesADragFromTheButtonUnderIt) {
    world.Tap({360, 640});
    Wait(1);
    EXPECT_EQ(buttons[1]->heard, "press release click ");
    EXPECT_EQ(reports, 0);
    buttons[1]->heard.clear();
    Drag(60, 3);
    EXPECT_EQ(buttons[1]->heard, "press release ");
    EXPECT_GT(reports, 0);
}

TEST_F(ScrollViewTest, ATapOnlyStopsWhatGlides) {
    Drag(100, 4);
    Wait(10);
    for (Button* button : buttons) button->heard.clear();
    const auto tap = [&] {
        world.GetInput().Press({360, 640});
        Wait(4);
        world.GetInput().Release({360, 640});
        Wait(1);
        std::string heard;
        for (const Button* button : buttons) heard += button->heard;
        return heard;
    };
    EXPECT_EQ(tap(), "");
    EXPECT_EQ(view.velocity, Vec2());
    EXPECT_EQ(tap(), "") << "nobody can have seen yet what lies there now";
    Wait(10);
    EXPECT_EQ(tap(), "press release click ");
}

TEST_F(ScrollViewTest, IsFlungAndComesToRestAtItsEnd) {
    Drag(100, 4);
    const float released = content.GetAnchoredPosition().y;
    Wait(20);
    EXPECT_GT(content.GetAnchoredPosition().y, released + 100);
    Drag(200, 4);
    Drag(200, 4);
    Wait(300);
    EXPECT_FLOAT_EQ(content.GetAnchoredPosition().y, 700);
    EXPECT_EQ(view.velocity, Vec2());

    Drag(-100, 30);
    content.SetAnchoredPosition({0, 300}); // by code
    view.velocity = {};
    reports = 0;
    Wait(10);
    EXPECT_EQ(reports, 1);
    EXPECT_FLOAT_EQ(content.GetAnchoredPosition().y, 300);
}

// A player who has turned the wheel clicks at once, and at the same place, since the mouse lies there.
TEST_F(ScrollViewTest, FollowsTheWheel) {
    const Vec2 mouse{360, 640};
    world.Tap(mouse);
    world.GetInput().Scroll({0, 120});
    Wait(15);
    EXPECT_NEAR(content.GetAnchoredPosition().y, 120, 2);
    world.GetInput().Press(mouse);
    Wait(1);
    EXPECT_TRUE(world.GetInput().IsTaken());
    world.GetInput().Release(mouse);
    world.GetInput().Scroll({0, -500});
    for (int tick = 0; tick < 30; ++tick) {
        Wait(1);
        EXPECT_GE(content.GetAnchoredPosition().y, 0);
    }
    EXPECT_FLOAT_EQ(content.GetAnchoredPosition().y, 0);
}

TEST_F(ScrollViewTest, GivesWayAndSpringsBack) {
    Drag(-200, 60);
    const float beyond = content.GetAnchoredPosition().y;
    EXPECT_LT(beyond, -20);
    EXPECT_GT(beyond, -150);
    Wait(60);
    EXPECT_FLOAT_EQ(content.GetAnchoredPosition().y, 0);
    content.SetSize({200, 100}); // smaller than the view: it stays at the top
    Wait(60);
    EXPECT_FLOAT_EQ(content.GetAnchoredPosition().y, 0);
}

TEST_F(ScrollViewTest, LeavesOtherDirectionsToWhatLiesAround) {
    struct Pages : Component {
        bool isTurned = false;
        bool OnPointer(const PointerEvent& event) override { return isTurned |= event.kind == PointerKind::BeginDrag; }
    };
    Pages& pages = world.GetRoot().Add<Pages>();
    world.GetInput().Press({360, 640});
    world.GetInput().Move({380, 645});
    Wait(1);
    EXPECT_TRUE(pages.isTurned);
}

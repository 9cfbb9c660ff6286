// How windows open, lie on each other, and who answers the back key.
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/widgets/PointerListener.h"
#include "game/app/windows/BaseWindow.h"
#include "game/app/windows/PanelHelper.h"
#include "game/app/windows/WindowMotion.h"

#include <gtest/gtest.h>

#include <unistd.h>
#include <fstream>

namespace {

class SomeWindow : public BaseWindow {
    void OnCreated() override { ++sCreated; }

public:
    static inline int sCreated = 0;
};
COMPONENT(SomeWindow);

} // namespace

class WindowsTest : public testing::Test {
protected:
    static void SetUpTestSuite() {
        const std::filesystem::path folder = testing::TempDir() + "windows" + std::to_string(getpid());
        std::filesystem::create_directories(folder);
        for (const char* name : {"Display", "Flights", "Popup", "Shop", "Cover", "Overlay"}) {
            const std::string layer =
                name == std::string("Shop") ? "popup" : std::string(1, char(tolower(*name))) + (name + 1);
            std::ofstream(folder / (name + std::string(".xml"))) << "<SomeWindow layer='" << layer << "'/>";
        }
        std::ofstream(folder / "Level.xml") << "<SomeWindow needs='level'/>";
        Template::LoadAll(folder);
        std::filesystem::remove_all(folder);
    }

    void Back() {
        world.GetInput().Type({Key::Back, ""});
        world.Tick();
    }

    World world;
    PanelHelper& panels = world.GetRoot().AddChild("windows").Add<PanelHelper>();
};

TEST_F(WindowsTest, AButtonThatChangesUnderTheFingerDoesntClick) {
    Object& button = world.GetRoot().AddChild("button");
    button.SetSize({100, 100});
    button.catchesTaps = true;
    int clicks = 0;
    OnClick(&button, {&button, [&] { ++clicks; }});
    for (const bool changes : {true, false}) {
        for (int tick = 0; tick < 60; ++tick) world.Tick();
        world.GetInput().Press({});
        world.Tick();
        world.Tick();
        if (changes) button.Renew();
        world.GetInput().Release({});
        world.Tick();
        EXPECT_EQ(clicks, changes ? 0 : 1);
    }
}

TEST_F(WindowsTest, OneCopyIsMadeAndShownAgain) {
    SomeWindow::sCreated = 0;
    Object* first = nullptr;
    PanelHelper::Open("Popup", [&](Object& window) { first = &window; });
    EXPECT_TRUE(PanelHelper::IsShown("Popup"));
    PanelHelper::Close("Popup");
    EXPECT_FALSE(PanelHelper::IsShown("Popup"));
    PanelHelper::Open("Popup", [&](Object& window) { EXPECT_EQ(&window, first); });
    panels.DestroyWindow("Popup");
    EXPECT_FALSE(panels.GetWindow("Popup"));
    PanelHelper::Open("Popup");
    EXPECT_EQ(SomeWindow::sCreated, 2);
    PanelHelper::Open("NoSuchWindow", [](Object&) { FAIL(); });
}

TEST_F(WindowsTest, WhatIsShownLastLiesOnTopOfItsLayer) {
    const auto getOrder = [&] {
        std::string order;
        for (const auto& window : panels.GetObject().GetChildren()) order += window->name + ' ';
        return order;
    };
    for (const char* name : {"Overlay", "Shop", "Cover", "Popup", "Flights", "Display"}) PanelHelper::Open(name);
    EXPECT_EQ(getOrder(), "Display Flights Shop Popup Cover Overlay ");
    PanelHelper::Close("Shop");
    PanelHelper::Open("Shop");
    EXPECT_EQ(getOrder(), "Display Flights Popup Shop Cover Overlay ");
    PanelHelper::Open("Popup"); // it is shown already, but below
    EXPECT_EQ(getOrder(), "Display Flights Shop Popup Cover Overlay ");
}

TEST_F(WindowsTest, WhatNeedsALevelOpensOnlyThere) {
    PanelHelper::Open("Level", [](Object&) { FAIL(); });
    EXPECT_FALSE(PanelHelper::IsShown("Level"));
    const Handler inLevel(isAt, [](WindowPlace place) { return place == WindowPlace::Level; });
    PanelHelper::Open("Level");
    EXPECT_TRUE(PanelHelper::IsShown("Level"));
}

TEST_F(WindowsTest, TheTopmostWindowThatCanAnswersTheBackKey) {
    std::string answers;
    const auto open = [&](const char* name, bool answers_) {
        PanelHelper::Open(name, [&](Object& window) {
            if (answers_)
                window.Get<SomeWindow>()->mAc_ESC = {&window, [&, name] { answers += name + std::string(" "); }};
        });
        Back();
    };
    open("Overlay", false);
    open("Display", true);
    open("Flights", false);
    open("Popup", false);
    open("Shop", true);
    PanelHelper::Close("Shop");
    Back();
    EXPECT_EQ(answers, "Display Display Display Shop Display ");
}

TEST_F(WindowsTest, ButtonsShrinkAndIgnoreASecondFinger) {
    Object& button = world.GetRoot().AddChild("button");
    button.SetSize({100, 100});
    button.catchesTaps = true;
    int clicks = 0;
    OnClick(&button, {&button, [&] { ++clicks; }});
    Input& input = world.GetInput();
    const Vec2 middle = button.ToCanvas();

    input.Press(middle);
    world.Tick();
    EXPECT_FLOAT_EQ(button.scale.x, 0.9f);
    input.Press(middle, 1);
    input.Release(middle);
    world.Tick();
    EXPECT_FLOAT_EQ(button.scale.x, 1);
    EXPECT_EQ(clicks, 0);
    input.Release(middle, 1);
    world.Tap(middle);
    world.Tap(middle + Vec2{47, 0});
    world.Tick();
    EXPECT_EQ(clicks, 2) << "on its edge, from which it shrinks away";

    input.Press(middle);
    world.Tick();
    button.SetActive(false);
    EXPECT_FLOAT_EQ(button.scale.x, 1);
}

TEST_F(WindowsTest, PoppingOutHidesAtOnceAndCallsLater) {
    Object& dialog = world.GetRoot().AddChild("dialog");
    bool isDone = false;
    CommonHelper::PopInWindow(&dialog, nullptr);
    for (int i = 0; i < 18; ++i) world.Tick();
    EXPECT_EQ(dialog.scale, (Vec2{1, 1}));
    CommonHelper::PopOutWindow(&dialog, nullptr, {&dialog, [&] { isDone = true; }});
    EXPECT_FALSE(dialog.IsShown());
    for (int i = 0; i < 11; ++i) world.Tick();
    EXPECT_FALSE(isDone);
    world.Tick();
    EXPECT_TRUE(isDone);
}

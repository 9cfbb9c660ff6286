// What lies behind windows stays as dark as behind one, however many lie on each other or follow each other.
#include "game/app/windows/Shade.h"

#include "engine/picture/Frame.h"
#include "engine/render/RecordingRenderer.h"
#include "game/app/DatedEvent.h"
#include "game/app/windows/EventWindow.h"
#include "tests/app/WindowTest.h"

namespace {

class ShadeTest : public WindowTest {
protected:
    ShadeTest() {
        Renderer::SetInstance(std::make_unique<RecordingRenderer>());
        world.SetCanvasSize({720, 1280});
        panels.GetObject().SetSize({720, 1280});
    }

    float GetLight() { // that comes through all that is black and as large as the screen
        DrawFrame(world.GetRoot(), 720, 1280);
        float light = 1;
        for (const Quad& quad : static_cast<RecordingRenderer&>(Renderer::GetInstance()).GetQuads()) {
            const auto [r, g, b, alpha] = quad[0].rgba;
            const bool isLarge = std::abs((quad[2].x - quad[0].x) * (quad[2].y - quad[0].y)) > 720 * 1279;
            if (isLarge && r + g + b == 0) light *= 1 - float(alpha) / 255;
        }
        return light;
    }
    float GetBrightest(float seconds) {
        float brightest = 0;
        for (std::int64_t ticks = World::ToTicks(seconds); ticks > 0; --ticks) {
            world.Tick();
            brightest = std::max(brightest, GetLight());
        }
        return brightest;
    }

    const Callback<> openNext{&panels, [] { PanelHelper::Open("InfoTipWindow"); }};
};

} // namespace

TEST_F(ShadeTest, DarkensOnceForAllWindows) {
    std::vector<Shade*> shades;
    for (const char* const window : {"first", "second", "third"}) {
        Object& object = world.GetRoot().AddChild(window).AddChild("shade");
        object.SetSize({720, 1280});
        shades.push_back(&object.Add<Shade>());
        shades.back()->picture = "white";
    }
    Run(0.3f);
    const auto getLight = [&](std::vector<float> alphas) {
        for (std::size_t i = 0; i < alphas.size(); ++i) shades[i]->color = {0, 0, 0, alphas[i]};
        return GetLight();
    };
    EXPECT_NEAR(getLight({0.8f, 0, 0}), 0.2f, 0.01f);
    EXPECT_NEAR(getLight({0.8f, 0.4f, 0}), 0.2f, 0.01f) << "the second one comes";
    EXPECT_NEAR(getLight({0.8f, 0.8f, 0.8f}), 0.2f, 0.01f);
    shades[1]->GetObject().SetActive(false);
    EXPECT_NEAR(getLight({0.8f, 0.8f, 0.3f}), 0.2f, 0.01f);
}

TEST_F(ShadeTest, StaysDarkFromOneWindowToTheNext) {
    Object& first = Open("LanguageSwitchWindow");
    first.Get<BaseWindow>()->SetOnClosed(openNext);
    Run(0.5f);
    ASSERT_NEAR(GetLight(), 0.2f, 0.01f);
    TapClose(first); // it fades, and then calls
    EXPECT_LT(GetBrightest(1), 0.22f);
    ASSERT_TRUE(PanelHelper::IsShown("InfoTipWindow"));

    PanelHelper::Close("InfoTipWindow"); // at once
    PanelHelper::Open("LanguageSwitchWindow");
    EXPECT_LT(GetBrightest(1), 0.22f);
}

TEST_F(ShadeTest, StaysDarkWhenMoreThanAPrizeIsRefused) {
    DatedEvent& path = *DatedEvent::Find("MotherDayPushLvManager");
    path.GetRow().unlockLevel = 0;
    SetTime("2020-10-24 12:00:00");
    path.TryOpen();
    Reach(3);
    StartAdverts();
    Object& window = Open("MotherDayPushLvWindow");
    window.Get<EventWindow>()->SetCallbacks({}, openNext);
    Tap(window, "Claim");
    Run(4);
    Tap(window, "No, thanks");
    EXPECT_LT(GetBrightest(1), 0.22f);
    EXPECT_TRUE(PanelHelper::IsShown("InfoTipWindow"));
}

TEST_F(ShadeTest, FadesWhenNoneFollows) {
    Open("LanguageSwitchWindow");
    Run(0.5f);
    PanelHelper::Close("LanguageSwitchWindow");
    EXPECT_LT(GetBrightest(0.05f), 0.3f);
    Run(0.35f);
    EXPECT_EQ(GetLight(), 1);
}

TEST_F(ShadeTest, IsGoneWithWhatItFadedWith) {
    Object& window = Open("MossaPushLvWindow");
    Run(1);
    Tap(window, "Continue");
    Run(0.32f);
    EXPECT_FALSE(window.IsShown());
    EXPECT_GT(GetLight(), 0.9f);
}

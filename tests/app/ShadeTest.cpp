// However many windows lie on each other, what is behind them stays visible.
#include "game/app/Shade.h"

#include "engine/Frame.h"
#include "engine/RecordingRenderer.h"
#include "engine/World.h"

#include <gtest/gtest.h>

TEST(Shade, DarkensOnceForAllWindows) {
    Renderer::SetInstance(std::make_unique<RecordingRenderer>());
    World world;
    world.SetCanvasSize({720, 1280});
    std::vector<Shade*> shades;
    for (const char* const window : {"first", "second", "third"}) {
        Object& object = world.GetRoot().AddChild(window).AddChild("shade");
        object.SetSize({720, 1280});
        shades.push_back(&object.Add<Shade>());
        shades.back()->picture = "white";
    }
    const auto getLight = [&](std::vector<float> alphas) { // that comes through all of them
        for (std::size_t i = 0; i < alphas.size(); ++i) shades[i]->color = {0, 0, 0, alphas[i]};
        DrawFrame(world.GetRoot(), 720, 1280);
        float light = 1;
        for (const Quad& quad : static_cast<RecordingRenderer&>(Renderer::GetInstance()).GetQuads())
            light *= 1 - float(quad[0].rgba[3]) / 255;
        return light;
    };
    EXPECT_NEAR(getLight({0.8f, 0, 0}), 0.2f, 0.01f);
    EXPECT_NEAR(getLight({0.8f, 0.4f, 0}), 0.2f, 0.01f) << "the second one comes";
    EXPECT_NEAR(getLight({0.8f, 0.8f, 0.8f}), 0.2f, 0.01f);
    shades[1]->GetObject().SetActive(false);
    EXPECT_NEAR(getLight({0.8f, 0.9f, 0.3f}), 0.2f, 0.01f);
}

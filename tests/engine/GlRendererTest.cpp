// What the graphics chip makes of a quad, pixel by pixel, in a window that nobody sees.
#include "engine/render/Renderer.h"
#include "tests/engine/OffscreenWindow.h"

#include <gtest/gtest.h>

using Pixel = std::array<int, 4>;

// A quad over the whole frame, with its texture stretched over it.
static Quad Fill(std::array<std::uint8_t, 4> color) {
    Quad quad;
    for (int i = 0; i < 4; ++i) {
        const float x = i == 1 || i == 2, y = i >= 2;
        quad[i] = {.x = 4 * x, .y = 4 * y, .u = x, .v = 1 - y, .rgba = color};
    }
    return quad;
}

TEST(GlRenderer, BlendsMasksAndTints) {
    const OffscreenWindow screen;
    ASSERT_TRUE(screen.IsOpen());
    Renderer& renderer = Renderer::GetInstance();
    const TextureId half = renderer.MakeTexture({1, 1, {0, 0, 0, 128}});
    const TextureId filled = renderer.MakeTexture({2, 1, {}}); // later, and only with alpha
    for (const int x : {0, 1}) renderer.UpdateTexture(filled, x, 0, {1, 1, {0, 0, 0, 128}});

    const Stencil mask{.texture = half, .fromFrame = {{0.5f, 0}, {0, -0.5f}, {0, 2}}}; // over the upper-left quarter

    const auto with = [](Quad quad, std::uint8_t Vertex::*effect) {
        for (Vertex& corner : quad) corner.*effect = 255;
        return quad;
    };
    const Quad red = Fill({255, 0, 0, 255}), orange = Fill({255, 128, 0, 255});
    const auto within = [](Quad quad, std::uint16_t edge) { // a texture of distances
        for (Vertex& corner : quad) corner.edge = edge, corner.softness = 6554;
        return quad;
    };
    const struct {
        const char* what;
        DrawState state;
        Quad quad;
        Pixel upperLeft, lowerRight;
    } cases[] = {
        {"covers", {}, orange, {255, 128, 0}, {255, 128, 0}},
        {"adds light", {}, Fill({0, 0, 100, 0}), {0, 255, 100}, {0, 255, 100}},
        {"goes to grey", {}, with(red, &Vertex::grey), {77, 77, 77}, {77, 77, 77}},
        {"flashes", {}, with(red, &Vertex::flash), {255, 255, 255}, {255, 255, 255}},
        {"fills a shape", {.texture = filled}, within(orange, 29000), {255, 128, 0}, {255, 128, 0}},
        {"ends with the shape", {.texture = filled}, within(orange, 37000), {0, 255, 0}, {0, 255, 0}},
        {"stays in the scissor", {.scissor = {0, 2, 2, 2}}, red, {255, 0, 0}, {0, 255, 0}},
        {"is half seen in the mask, hidden beyond",
         {.mask = mask},
         with(red, &Vertex::masked),
         {128, 127, 0},
         {0, 255, 0}},
        {"lets through what is not masked", {.mask = mask}, red, {255, 0, 0}, {255, 0, 0}},
    };
    for (const auto& [what, state, quad, upperLeft, lowerRight] : cases) {
        const Quad green = Fill({0, 255, 0, 255});
        renderer.BeginFrame(4, 4);
        renderer.Draw({}, green);
        renderer.Draw(state, quad);
        renderer.EndFrame();
        const Pixels frame = renderer.ReadFrame();
        for (int channel = 0; channel < 3; ++channel) {
            EXPECT_NEAR(frame.rgba[channel], upperLeft[channel], 1) << what;
            EXPECT_NEAR(frame.rgba[4 * 15 + channel], lowerRight[channel], 1) << what;
        }
    }
}

TEST(GlRenderer, ShowsAllOfAPictureThatIsDrawnSmall) {
    const OffscreenWindow screen;
    ASSERT_TRUE(screen.IsOpen());
    Renderer& renderer = Renderer::GetInstance();
    Pixels dots{32, 32, {}}; // one of 2 x 2 pixels in the middle of each 8 x 8
    const auto isDot = [](int place) { return place % 8 == 3 || place % 8 == 4; };
    for (int i = 0; i < 32 * 32; ++i)
        for (int channel = 0; channel < 4; ++channel)
            dots.rgba.push_back(channel == 3 || (isDot(i % 32) && isDot(i / 32)) ? 255 : 0);
    const Quad whole = Fill({255, 255, 255, 255});
    renderer.BeginFrame(4, 4);
    renderer.Draw({.texture = renderer.MakeTexture(dots)}, whole);
    renderer.EndFrame();
    EXPECT_NEAR(renderer.ReadFrame().rgba[0], 16, 4);
}

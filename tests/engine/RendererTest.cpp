// How quads become draw calls.
#include "engine/render/RecordingRenderer.h"

#include <gtest/gtest.h>

// A square of 10 pixels.
static Quad At(float x) {
    Quad quad;
    for (std::size_t i = 0; i < 4; ++i) quad[i] = {.x = x + (i == 1 || i == 2 ? 10.f : 0.f), .y = i < 2 ? 0.f : 10.f};
    return quad;
}

TEST(Renderer, ForgetsWhatIsHidden) {
    const PixelRect whole{0, 0, 10, 10};
    Quad turned = At(0);
    std::ranges::rotate(turned, turned.begin() + 1);
    turned[0].x = 5;
    const struct {
        const char* what;
        PixelRect scissor;
        Quad quad;
        std::size_t left;
    } cases[] = {
        {"all of the frame", whole, At(0), 0},
        {"a pixel is free", whole, At(1), 1},
        {"clipped", {0, 0, 10, 9}, At(0), 1},
        {"askew", whole, turned, 1},
    };
    RecordingRenderer renderer;
    for (const auto& [what, scissor, quad, left] : cases) {
        renderer.BeginFrame(10, 10);
        renderer.Draw({.texture = 1}, At(0));
        renderer.ForgetHidden(scissor, quad);
        EXPECT_EQ(renderer.GetQuadCount(), left) << what;
    }
}

TEST(Renderer, JoinsWhatSharesItsState) {
    const struct {
        const char* what;
        std::vector<std::pair<DrawState, float>> quads; // and where each lies
        std::vector<float> drawn;                       // the order in which they then come
        std::size_t calls;
    } cases[] = {
        {"one texture", {{{.texture = 1}, 0}, {{.texture = 1}, 0}}, {0, 0}, 1},
        {"another one between them", {{{.texture = 1}, 0}, {{.texture = 2}, 5}, {{.texture = 1}, 9}}, {0, 5, 9}, 3},
        {"another one beside them", {{{.texture = 1}, 0}, {{.texture = 2}, 50}, {{.texture = 1}, 9}}, {0, 9, 50}, 2},
        {"masked and free ones",
         {{{.texture = 1}, 0}, {{.texture = 1, .mask = {5}}, 1}, {{.texture = 1}, 2}},
         {0, 1, 2},
         1},
        {"two masks",
         {{{.texture = 1, .mask = {5}}, 0}, {{.texture = 1}, 1}, {{.texture = 1, .mask = {6}}, 2}},
         {0, 1, 2},
         2},
        {"another clip", {{{.texture = 1}, 0}, {{.texture = 1, .scissor = {0, 0, 9, 9}}, 1}}, {0, 1}, 2},
    };
    RecordingRenderer renderer;
    for (const auto& [what, quads, drawn, calls] : cases) {
        renderer.BeginFrame(100, 100);
        for (const auto& [state, x] : quads) renderer.Draw(state, At(x));
        renderer.EndFrame();
        EXPECT_EQ(renderer.GetDrawCallCount(), calls) << what;
        std::vector<float> order;
        for (const Quad& quad : renderer.GetQuads()) order.push_back(quad[0].x);
        EXPECT_EQ(order, drawn) << what;
    }
}

// How quads become draw calls.
#include "engine/RecordingRenderer.h"

#include <gtest/gtest.h>

TEST(Renderer, JoinsNeighboursThatShareTheirState) {
    const struct {
        const char* what;
        std::vector<DrawState> states;
        std::size_t calls;
    } cases[] = {
        {"one texture", {{.texture = 1}, {.texture = 1}}, 1},
        {"two textures in turn", {{.texture = 1}, {.texture = 2}, {.texture = 1}}, 3},
        {"masked and free ones", {{.texture = 1}, {.texture = 1, .mask = 5}, {.texture = 1}}, 1},
        {"two masks", {{.texture = 1, .mask = 5}, {.texture = 1}, {.texture = 1, .mask = 6}}, 2},
        {"another clip", {{.texture = 1}, {.texture = 1, .scissor = {0, 0, 9, 9}}}, 2},
    };
    RecordingRenderer renderer;
    for (const auto& [what, states, calls] : cases) {
        renderer.BeginFrame(100, 100);
        for (const DrawState& state : states) renderer.Draw(state, std::vector<Quad>(3));
        renderer.EndFrame();
        EXPECT_EQ(renderer.GetBatches().size(), calls) << what;
        EXPECT_EQ(renderer.GetQuads().size(), 3 * states.size()) << what;
    }
}

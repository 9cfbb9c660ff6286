// Measures the work of the processor for a busy board: 1,000 sprites, each turned and masked, from one texture.
#include "engine/picture/Camera.h"
#include "engine/picture/Frame.h"
#include "engine/picture/Mask.h"
#include "engine/picture/Pictures.h"
#include "engine/picture/Sprite.h"
#include "engine/render/Renderer.h"
#include "engine/scene/World.h"

#include <benchmark/benchmark.h>

static void DrawMaskedSprites(benchmark::State& state) {
    const auto picture = Pictures::GetInstance().Add("bench", {76, 76, std::vector<std::uint8_t>(4 * 76 * 76, 255)});
    World world;
    world.SetCanvasSize({720, 1280});
    Object& board = world.GetRoot().AddChild("board");
    board.Add<Camera>().SetSize(6.4f);
    Object& mask = board.AddChild("mask");
    mask.SetSize({7, 12});
    mask.Add<Mask>().picture = "bench";
    for (int i = 0; i < 1000; ++i) {
        Object& piece = board.AddChild("piece");
        piece.position = {0.2f * float(i % 32) - 3.2f, 0.3f * float(i / 32) - 5};
        piece.depth = float(i % 32) / -100;
        piece.rotation = float(i);
        Sprite& sprite = piece.Add<Sprite>();
        sprite.picture = "bench";
        sprite.masked = true;
    }
    world.Tick();
    for (auto _ : state) DrawFrame(world.GetRoot(), 720, 1280);
    const Renderer& renderer = Renderer::GetInstance();
    state.counters["quads"] = double(renderer.GetQuadCount());
    state.counters["draw calls"] = double(renderer.GetDrawCallCount());
}
BENCHMARK(DrawMaskedSprites)->Unit(benchmark::kMicrosecond);

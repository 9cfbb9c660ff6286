// Measures the work of the processor for pictures that are really drawn. Without a graphics chip that includes every
// pixel.
#include "engine/host/Window.h"
#include "engine/picture/Frame.h"
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/World.h"
#include "engine/text/Text.h"

#include <benchmark/benchmark.h>

#include <cstdlib>
#include <string>
#include <vector>

namespace {

struct Screen {
    Screen() { world.SetCanvasSize({720, 1280}); }
    void Draw() {
        world.Tick();
        DrawFrame(world.GetRoot(), 720, 1280);
        window->Present();
    }

    const int fault = setenv("SDL_VIDEODRIVER", "offscreen", true); // nobody has to see it
    const std::unique_ptr<Window> window = Window::Open("bench", 720, 1280);
    World world;
};

benchmark::Counter TimeOfEach(std::size_t count) {
    return {double(count), benchmark::Counter::kIsIterationInvariantRate | benchmark::Counter::kInvert};
}

// Places all over the screen.
Vec2 Scatter(int i) { return {float(i * 271 % 640) - 320, float(i * 397 % 1200) - 600}; }

void DrawSprites(benchmark::State& state) {
    Screen screen;
    const auto picture = Pictures::GetInstance().Add("square", {32, 32, std::vector<std::uint8_t>(4 * 32 * 32, 255)});
    std::vector<Object*> pieces;
    for (int i = 0; i < state.range(); ++i) {
        Object& piece = screen.world.GetRoot().AddChild("piece");
        piece.position = Scatter(i);
        piece.Add<Image>().picture = "square";
        piece.Get<Image>()->TakePictureSize();
        pieces.push_back(&piece);
    }
    for (auto _ : state) {
        for (Object* const piece : pieces) piece->rotation += 1;
        screen.Draw();
    }
    state.counters["per sprite"] = TimeOfEach(pieces.size());
}
BENCHMARK(DrawSprites)->Arg(1000)->Arg(10000)->Unit(benchmark::kMicrosecond)->MeasureProcessCPUTime();

void DrawLabels(benchmark::State& state) {
    Screen screen;
    std::vector<Text*> labels;
    for (int i = 0; i < 1000; ++i) {
        Object& label = screen.world.GetRoot().AddChild("label");
        label.position = Scatter(i);
        labels.push_back(&label.Add<Text>());
        labels.back()->fontSize = 20;
    }
    std::int64_t number = 0;
    for (auto _ : state) {
        number += state.range();
        for (std::size_t i = 0; i < labels.size(); ++i) labels[i]->text = std::to_string(number + std::int64_t(i));
        screen.Draw();
    }
    state.counters["per label"] = TimeOfEach(labels.size());
}
BENCHMARK(DrawLabels)->ArgName("changing")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond)->MeasureProcessCPUTime();

} // namespace

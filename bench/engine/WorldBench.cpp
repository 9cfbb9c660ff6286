// Measures a tick over a full screen: 2,000 live objects, of which 100 have something to do in every tick.
#include "engine/picture/Image.h"
#include "engine/scene/World.h"

#include <benchmark/benchmark.h>

namespace {
class Spinner : public Component {
    void OnUpdate() override { GetObject().rotation += 1; }
};
} // namespace

static void Tick(benchmark::State& state) {
    World world;
    for (int i = 0; i < 2000; ++i) {
        Object& object = world.GetRoot().AddChild("object");
        object.Add<Image>();
        if (i % 20 == 0) object.Add<Spinner>();
    }
    world.Tick(); // by now it is known who has nothing to do
    for (auto _ : state) world.Tick();
}
BENCHMARK(Tick)->Unit(benchmark::kMicrosecond);

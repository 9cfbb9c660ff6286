// Measures how long it takes to make a window's 30 objects from its template, and to clear them away.
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <benchmark/benchmark.h>

#include <unistd.h>

#include <fstream>

static void MakeTemplate(benchmark::State& state) {
    const auto folder = std::filesystem::temp_directory_path() / ("bench" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    std::ofstream file(folder / "BenchRow.xml");
    file << "<Object size='600 100'>";
    for (int i = 0; i < 14; ++i)
        file << "<Image picture='' size='64 64' position='" << i << " 0' color='#ffcc00'>"
             << "<Text text='12' size='60 40' fontSize='32' outline='4' outlineColor='#8a4108'/></Image>";
    file << "<Object name='last'/></Object>";
    file.close();
    Template::LoadAll(folder);
    std::filesystem::remove_all(folder);

    World world;
    const Template& row = *Template::Get("BenchRow");
    for (auto _ : state) {
        row.Make(world.GetRoot())->Destroy();
        state.PauseTiming();
        world.Tick(); // frees the memory
        state.ResumeTiming();
    }
}
BENCHMARK(MakeTemplate)->Unit(benchmark::kMicrosecond);

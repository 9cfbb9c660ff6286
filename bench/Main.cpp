// Measures what has to be fast: ./test --bench [FILTER]
#include "engine/base/Assets.h"
#include "engine/host/Host.h"

#include <benchmark/benchmark.h>

int main(int argc, char** argv) {
    for (const char* root : {"build/dev/assets", "assets"}) // of the game whose start is measured
        Assets::GetRoots().push_back(root);
    Host::GetInstance().SetDataFolder("build/release/data"); // some write what a game would keep
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}

// Measures what has to be fast: ./test --bench [FILTER]
#include "engine/base/Assets.h"

#include <benchmark/benchmark.h>

int main(int argc, char** argv) {
    for (const char* root : {"build/dev/assets", "assets"}) // of the game whose start is measured
        Assets::GetRoots().push_back(root);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}

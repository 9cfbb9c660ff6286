// Measures what has to be fast: ./test --bench [FILTER]
#include "engine/Assets.h"

#include <benchmark/benchmark.h>

int main(int argc, char** argv) {
    Assets::GetRoots().push_back("build/dev/assets"); // of the game whose start is measured
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}

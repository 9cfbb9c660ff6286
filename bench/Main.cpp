// Measures what has to be fast: ./test --bench [FILTER]
#include <benchmark/benchmark.h>

BENCHMARK_MAIN();

// Measures how long it takes to keep one changed number of a player who has 1,500 of them, as happens at the end of a
// tick.
#include "engine/device/Store.h"

#include <benchmark/benchmark.h>
#include <unistd.h>

#include <filesystem>

static void SaveOneKey(benchmark::State& state) {
    const auto folder = std::filesystem::temp_directory_path() / ("bench" + std::to_string(getpid()));
    Store& store = Store::Get();
    store.Open(folder);
    for (int i = 0; i < 1500; ++i) store.SetInt("key " + std::to_string(i), i);
    store.Commit();

    std::int64_t value = 0;
    for (auto _ : state) {
        store.SetInt("key 700", ++value);
        store.Commit();
    }
    store.OpenInMemory();
    std::filesystem::remove_all(folder);
}
BENCHMARK(SaveOneKey)->Unit(benchmark::kMicrosecond);

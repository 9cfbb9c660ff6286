// From the start of the program to its first picture, in the developers' build and so at its slowest.
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>

static void ShowFirstPicture(benchmark::State& state) {
    const auto folder = std::filesystem::temp_directory_path() / ("bench" + std::to_string(getpid()));
    const std::string start =
        "printf 'wait 0.02\\nshot /dev/null\\n' | build/dev/tileblast --offscreen --drive - --data " + folder.string() +
        " >/dev/null 2>&1";
    for (auto _ : state)
        if (std::system(start.c_str()) != 0) state.SkipWithError("the game doesn't start");
    std::filesystem::remove_all(folder);
}
BENCHMARK(ShowFirstPicture)->Unit(benchmark::kMillisecond)->UseRealTime();

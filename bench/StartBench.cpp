// Measures the time from the start of the program to its first picture, in the developers' build and so at its slowest.
#include <benchmark/benchmark.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <filesystem>

// The game prints the pace of one tick when it has shown its picture. Its end takes some more time, which doesn't
// count.
static void ShowFirstPicture(benchmark::State& state) {
    const auto folder = std::filesystem::temp_directory_path() / ("bench" + std::to_string(getpid()));
    const std::string start =
        "echo pace 0.01 | build/dev/tileblast --offscreen --drive - --data " + folder.string() + " 2>/dev/null";
    for (auto _ : state) {
        const auto begin = std::chrono::steady_clock::now();
        std::FILE* const game = popen(start.c_str(), "r");
        char word[10] = "";
        const bool hasPicture = std::fgets(word, sizeof word, game) != nullptr;
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count());
        if (pclose(game) != 0 || !hasPicture) state.SkipWithError("the game doesn't start");
    }
    std::filesystem::remove_all(folder);
}
BENCHMARK(ShowFirstPicture)->Unit(benchmark::kMillisecond)->UseManualTime();

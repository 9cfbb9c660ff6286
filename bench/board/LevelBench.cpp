// Measures whole levels, played without looks, and the reading of a level file.
#include "game/autoplay/AutoPlayer.h"
#include "game/board/level/LevelText.h"

#include <benchmark/benchmark.h>

static LevelFile MakeLevel() {
    return DrawLevel(R"(
        moves 25
        scores 1000 2000 3000
        goal cube red 999
        drop cube red 20
        drop cube yellow 20
        drop cube blue 20
        drop cube green 20
        B = box
        M = metalBox
        S = snowman level 5
        G = cube blue grass
        C = cube green cage
        board
        * * * * * * * * *
        * * * * * * * * *
        * B * * * * * B *
        * * M * * * M * *
        * * * G G G * * *
        * * * * * * * * *
        C * * . . * * * C
        C * * S . * * * C
        B B B * * * B B B)");
}

// On one core it should be 100 a second at least.
static void PlayLevel(benchmark::State& state) {
    const LevelFile level = MakeLevel();
    AutoPlayer player;
    std::uint64_t seed = 0;
    std::int64_t ticks = 0;
    for (auto _ : state) ticks += player.Play(level, ++seed).ticks;
    state.counters["levels"] = benchmark::Counter(double(state.iterations()), benchmark::Counter::kIsRate);
    state.counters["ticks"] = benchmark::Counter(double(ticks), benchmark::Counter::kIsRate);
}
BENCHMARK(PlayLevel)->Unit(benchmark::kMillisecond);

static void ReadLevel(benchmark::State& state) {
    const std::string bytes = WriteLevelFile(MakeLevel());
    std::string fault;
    for (auto _ : state) benchmark::DoNotOptimize(ReadLevelFile(bytes, fault));
}
BENCHMARK(ReadLevel)->Unit(benchmark::kMicrosecond);

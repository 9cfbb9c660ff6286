// Measures a full board that is always busy, with all that is seen of it.
#include "engine/picture/Frame.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"

#include <benchmark/benchmark.h>

namespace {

struct BusyBoard {
    BusyBoard() {
        Template::LoadAll("game");
        world.SetCanvasSize({720, 1280});
        Object& canvas = world.GetRoot().AddChild("board");
        canvas.scale = {100, 100};
        game = &canvas.AddChild("GamePlay").Add<GamePlay>();
        outside::isSilent = true;
        std::string drawing = "moves 99999\nscores 1 2 3\ngoal cube red 99999\nB = box red level 3\nboard\n";
        for (const char* color : {"red", "yellow", "blue", "green"})
            drawing = "drop cube " + std::string(color) + " 1\n" + drawing;
        for (int row = 0; row < 9; ++row) drawing += row == 4 ? "* B * B * B * B *\n" : "* * * * * * * * *\n";
        game->LoadLevel(DrawLevel(drawing));
    }
    ~BusyBoard() { outside::isSilent = false; }

    void Tick() {
        const BoardBorder& border = game->mBorder;
        game->TapCell(
            {LookRandom().Range(border.mMinX, border.mMaxX + 1), LookRandom().Range(border.mMinY, border.mMaxY + 1)});
        world.Tick();
    }

    World world;
    GamePlay* game;
};

// A new board, and one that has been played on for a quarter of an hour.
void TickBusyBoard(benchmark::State& state) {
    BusyBoard board;
    for (std::int64_t i = 0; i < state.range(); ++i) board.Tick();
    for (auto _ : state) board.Tick();
}
BENCHMARK(TickBusyBoard)->Arg(0)->Arg(50'000)->Iterations(20'000)->Unit(benchmark::kMicrosecond);

void DrawBusyBoard(benchmark::State& state) {
    BusyBoard board;
    for (int i = 0; i < 600; ++i) { // until all textures are loaded
        board.Tick();
        DrawFrame(board.world.GetRoot(), 720, 1280);
    }
    for (auto _ : state) {
        state.PauseTiming();
        board.Tick();
        state.ResumeTiming();
        DrawFrame(board.world.GetRoot(), 720, 1280);
    }
}
BENCHMARK(DrawBusyBoard)->Unit(benchmark::kMicrosecond);

} // namespace

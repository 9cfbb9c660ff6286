// The script command `solve MOVES` plays the level on the screen as somebody with sense would, for so many moves or
// until it is over.
#include "engine/scene/World.h"
#include "game/app/developer/GameCommand.h"
#include "game/autoplay/TapJudge.h"

static constexpr int mostTicks = 30 * 60; // for one move

static bool IsAtRest(const GamePlay& game) {
    const GameStatus& status = GamePlay::mGameStatus;
    return game.CanTap() && status.mBusyCount == 0 && status.mMovesAtLastUpdate == status.mMovesUsed &&
           game.IsBoardIdle();
}

static const GameCommand solve("solve", "MOVES", [](World& world, const DriverCommand::Words& words) -> std::string {
    Random taste(1);
    int moves = std::stoi(words[0]);
    for (int ticks = 0; moves > 0 && ticks < mostTicks && !GamePlay::mGameStatus.mResultShown; ++ticks) {
        GamePlay* const game = GamePlay::GetInstance();
        if (!game) return "there is no board";
        std::vector<CellPos> taps;
        if (IsAtRest(*game)) {
            game->UpdateGroups(false);
            taps = FindTaps(*game);
        }
        if (!taps.empty()) {
            game->TapCell(ChooseBestTap(*game, taps, taste));
            --moves;
            ticks = 0;
        }
        world.Tick();
    }
    return "";
});

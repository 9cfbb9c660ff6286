// Script commands that play the level on the screen, and print its board.
#include "engine/scene/World.h"
#include "game/app/developer/GameCommand.h"
#include "game/autoplay/BoardText.h"
#include "game/autoplay/TapJudge.h"
#include "game/board/records/BoardSpace.h"

#include <fmt/format.h>

static constexpr int mostTicks = 30 * 60; // for one move

// Cells that a lesson has put to sleep aren't tapped.
static std::vector<CellPos> FindAwakeTaps(GamePlay& game) {
    const GameStatus& status = GamePlay::mGameStatus;
    if (!game.CanTap() || status.mBusyCount > 0 || status.mMovesAtLastUpdate != status.mMovesUsed ||
        !game.IsBoardIdle())
        return {};
    game.UpdateGroups(false);
    std::vector<CellPos> taps = FindTaps(game);
    std::erase_if(taps, [&](CellPos tap) {
        return !game.GetCellView(*game.GetCell(tap))->GetObject().Find("collider")->catchesTaps;
    });
    return taps;
}

static std::string PlayMoves(World& world, const DriverCommand::Words& words) {
    Random taste(1);
    const GameStatus& status = GamePlay::mGameStatus;
    const int last = status.mMovesUsed + std::stoi(words[0]);
    for (int ticks = 0; ticks < mostTicks && status.mMovesUsed < last && !status.mResultShown; ++ticks) {
        GamePlay* const game = GamePlay::GetInstance();
        if (!game) return "there is no board";
        const int moves = status.mMovesUsed;
        if (const std::vector<CellPos> taps = FindAwakeTaps(*game); !taps.empty()) {
            const CellPos tap = ChooseBestTap(*game, taps, taste);
            world.Tap(game->mContent->ToCanvas(GetCentre(tap.mX, tap.mY)));
        }
        world.Tick();
        if (status.mMovesUsed > moves) ticks = 0;
    }
    return "";
}

static std::string PrintGrid(World&, const DriverCommand::Words&) {
    const GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    fmt::print("{}{}moves {}", DrawBoard(*game), ListPieces(*game),
               GamePlay::mGameStatus.mMoveLimit - GamePlay::mGameStatus.mMovesUsed);
    for (const LevelTarget& target : game->mTargetList)
        fmt::print(", {} {}/{}", GetName(target.mItemType), target.mCount, target.mRequired);
    fmt::print("\n");
    return "";
}

static const GameCommand playing[] = {
    {"play", "MOVES", "plays on as somebody with sense", &PlayMoves},
    {"grid", "", "prints what lies on the board", &PrintGrid},
};

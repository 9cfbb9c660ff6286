// Script commands that play a level without a finger: `play N` taps so many moves as a beginner would, `moves N` leaves
// so many, and `goals` reaches them all.
#include "engine/scene/World.h"
#include "game/app/developer/GameCommand.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"

#include <cstdlib>

static const GameCommand moves("moves", "N", [](World&, const DriverCommand::Words& words) {
    GameStatus& status = GamePlay::mGameStatus;
    status.mMoveLimit = status.mMovesUsed + std::atoi(words[0].c_str());
    return std::string();
});

static const GameCommand goals("goals", "", [](World&, const DriverCommand::Words&) -> std::string {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    for (LevelTarget& target : game->mTargetList) target.mCount = target.mArrived = target.mRequired;
    return "";
});

// Chooses boosters first, then the largest group. Cells that a tutorial has put to sleep aren't tapped.
static const ItemData* ChooseTap(GamePlay& game) {
    game.UpdateGroups(false);
    const ItemData* chosen = nullptr;
    std::size_t best = 0;
    game.ForEachItem([&](const ItemData& item) {
        const CellData* const cell = game.GetCell(item.mX, item.mY);
        const CellElement* const view =
            cell && !cell->IsCovered() && cell->mChains <= 0 ? game.GetCellView(*cell) : nullptr;
        const Object* const collider = view ? view->GetObject().Find("collider") : nullptr;
        if (!collider || !collider->catchesTaps || item.mIsMoving) return;
        const std::vector<int>* const group = game.GetGroupOf(item.mIndex);
        const std::size_t size = GamePlay::IsBooster(item.mItemType) ? 100 : group ? group->size() : 0;
        if (size > best && size > 1) chosen = &item, best = size;
    });
    return chosen;
}

static const GameCommand play("play", "MOVES", [](World& world, const DriverCommand::Words& words) -> std::string {
    const GameStatus& status = GamePlay::mGameStatus;
    const int last = status.mMovesUsed + std::atoi(words[0].c_str());
    for (int ticks = 0; ticks < 1800 && status.mMovesUsed < last && !status.mResultShown; ++ticks) {
        GamePlay* const game = GamePlay::GetInstance();
        if (!game) return "there is no board";
        const bool isAtRest = game->IsBoardIdle() && status.mBusyCount == 0 && !status.mBoardLocked;
        if (const ItemData* const item = isAtRest ? ChooseTap(*game) : nullptr) {
            const int moves = status.mMovesUsed;
            world.Tap(game->mContent->ToCanvas(GetCentre(item->mX, item->mY)));
            if (status.mMovesUsed > moves) ticks = 0;
        }
        world.Tick();
    }
    return "";
});

// Script commands that end a level: `moves N` leaves so many, and `goals` reaches them all.
#include "game/app/developer/GameCommand.h"
#include "game/board/GamePlay.h"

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

// Script commands that win and lose.
#include "game/app/developer/GameCommand.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/board/GamePlay.h"
#include "game/levelflow/end/LevelWin.h"

#include <algorithm>
#include <cstdlib>

// The chests on the way count as opened but for the last one, which the map shows when it is opened the next time.
static std::string ReachLevel(World&, const DriverCommand::Words& words) {
    const int level = std::atoi(words[0].c_str());
    ProgressManager::GetInstance().Reach(level);
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    players.GetPlayerData().ProgressPrizeLevel = std::max(0, level - 10);
    players.SetPlayerData(players.GetPlayerData());
    CurrentLevel::StandOnMap(GetReachedLevel());
    onWinBooked(GetReachedLevel());
    return "";
}

static std::string LeaveMoves(World&, const DriverCommand::Words& words) {
    GameStatus& status = GamePlay::mGameStatus;
    status.mMoveLimit = status.mMovesUsed + std::atoi(words[0].c_str());
    return "";
}

static std::string ReachGoals(World&, const DriverCommand::Words&) {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    for (LevelTarget& target : game->mTargetList) target.mCount = target.mArrived = target.mRequired;
    return "";
}

static const GameCommand endings[] = {
    {"win", "N", "wins N levels; open MapScene shows it", &ReachLevel},
    {"moves", "N", "leaves so many moves", &LeaveMoves},
    {"goals", "", "reaches all goals of the level", &ReachGoals},
};

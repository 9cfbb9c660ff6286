// The script command `friends N` fills the friends' ranking, with the player somewhere among them.
#include "game/app/developer/GameCommand.h"
#include "game/map/ranking/LevelRankingDataManager.h"

#include <fmt/format.h>

#include <cstdlib>

static const GameCommand friends("friends", "N", [](World&, const DriverCommand::Words& words) {
    std::vector<FriendScore> rows;
    for (int i = std::atoi(words[0].c_str()); i > 0; --i)
        rows.push_back({fmt::format("friend{}", i), fmt::format("Friend {}", i), i * 7});
    LevelRankingDataManager::GetInstance().SetRankingList(rows);
    LevelRankingDataManager::GetInstance().SetOwnEntry({"self", "Me", 0}, int(rows.size()));
    return std::string();
});

// Thirty people who keep a desktop player company, as friends and as rivals in tournaments. Some hardly ever play, some
// every evening. All they do follows from the date, so they are the same after each start.
#pragma once

#include "engine/base/DateTime.h"
#include "game/platform/RankList.h"

#include <vector>

class LocalPlayers {
public:
    // Those whom the player has known since this moment, when he had come to this level.
    static std::vector<RankField> ListFriends(DateTime since, int level);

    // The present scores in the tournament that the server knows by this id. Somebody who collects `daily` a day wins
    // every fifth one.
    static std::vector<RankField> ListRivals(int rankId, float daily);
    static DateTime GetFirstDay(int rankId);
};

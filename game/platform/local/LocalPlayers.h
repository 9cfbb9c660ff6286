// Thirty people who keep a desktop player company, as friends and as rivals in tournaments. Some hardly ever play, some
// every evening. All they do follows from the date, so they are the same after each start.
#pragma once

#include "engine/base/DateTime.h"
#include "game/platform/RankList.h"

#include <vector>

class LocalPlayers {
public:
    // They have known the player since this moment, when he had come to this level.
    static std::vector<RankField> ListFriends(DateTime since, int level);

    // As they stand now in the tournament with this id of the server's. Who collects `daily` a day wins every fifth one.
    static std::vector<RankField> ListRivals(int rankId, float daily);
    static DateTime GetFirstDay(int rankId);
};

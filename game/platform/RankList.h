// A ranking as the game server sends it; the members are named like its JSON keys.
#pragma once

#include <string>
#include <vector>

struct RankField {
    std::string fbid, fbname;
    int score = 0, starcount = 0;
};

struct RankList {
    std::vector<RankField> list;
    int rank = 0; // the player's own
};

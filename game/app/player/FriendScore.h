// A row of the friends' ranking.
#pragma once

#include <string>

struct FriendScore {
    std::string UserId; // of the social network
    std::string UserName;
    int Score = 0; // the current level index
};

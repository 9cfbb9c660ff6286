// One of the small games between the levels.
#pragma once

#include <string>

enum class SmallGameKind { none, stickGame, timeLimitGame };

struct SmallGameInfo {
    int mGameId;
    int mUnlockLevel; // how many levels have to be won before
    std::string mNameKey, mDescKey;
    int mPrizeCoins;
    SmallGameKind mKind;
    int mTimeLimitedIndex = 0; // the level that is played against the clock
};

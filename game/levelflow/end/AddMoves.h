// Counts the videos for more moves that the player has watched today.
#pragma once

#include "game/app/Stored.h"

class AddMoves {
public:
    static AddMoves& GetInstance();

    void ResetIfNewDay();
    bool CanWatchVideo(bool isPaying) const { return mCountInDay < (isPaying ? 1 : 5); }
    void AddVideoCount();

private:
    Stored<DateTime> mLastResetTime{"pimMap_KeyLastResetTime_AddMoves"};
    Stored<int> mCountInDay{"pimMap_KeyCountInDay_AddMoves"};
};

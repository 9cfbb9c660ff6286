// Counts the videos for more moves that the player has watched today.
#pragma once

#include "engine/base/DateTime.h"

class AddMoves {
public:
    static AddMoves& GetInstance();

    void Init();
    void ResetIfNewDay();
    bool CanWatchVideo(bool isPaying) const { return mCountInDay < (isPaying ? 1 : 5); }
    void AddVideoCount();

private:
    DateTime mLastResetTime;
    int mCountInDay = 0;
};

// Gives a present for won levels: after fifteen new ones, and then after every twenty.
#pragma once

#include "engine/base/Callback.h"
#include "game/app/Stored.h"

class WinPrize {
public:
    static WinPrize& GetInstance();

    void AddWin() { mWinCount += 1; }
    int GetWinCount() const { return mWinCount; } // since the last present
    int GetWinsNeeded() const { return mGetPrizeCount <= 0 ? 15 : 20; }

    // Grants the present and shows it. False when it is too early; then nobody is called.
    bool TryClaim(const Callback<>& closed);

private:
    Stored<int> mWinCount{"pimMap_KeyWinCount_WinPrize"};
    Stored<int> mGetPrizeCount{"pimMap_KeyGetPrizeCount_WinPrize"};
};

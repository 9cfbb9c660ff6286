// Gives some boosters and two hours of lives, once, for following the game's page. At present nobody is asked to.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/Prize.h"

class FaceBookPrize {
public:
    static constexpr Prize FollowPrize{
        .RandomPosRocket = 2, .RandomPosBomb = 2, .RandomPosBall = 2, .InfiniteLifeMinutes = 120};

    static FaceBookPrize& GetInstance();

    bool IsAvailable() const { return false; } // on the home screen
    bool CanAutoPop() const { return false; }
    void AddPopCount() { mPopCount += 1; }
    Prize GrantPrize(); // empty when it was taken before

private:
    Stored<int> mPopCount{"pimMap_KeyPopCount_FaceBookPrize"};
    Stored<bool> mHasGetPrize{"pimMap_KeyHasGetPrize_FaceBookPrize"};
};

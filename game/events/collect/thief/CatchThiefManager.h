// Now and then a thief runs ahead on the map with a bag of coins. Who wins ten levels within half an hour catches him.
#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Geometry.h"
#include "game/app/Hook.h"
#include "game/app/Stored.h"
#include "game/app/player/Prize.h"

// Lets the piggy bank that he was caught with fly to its button on the home screen.
inline Hook<void(Vec2 from, const Callback<>& landed)> flyPiggyBankHome;

class CatchThiefManager {
public:
    static CatchThiefManager& GetInstance();

    void CheckExpiry();
    bool CanStart() const;
    void TryStart();
    bool IsValid() const { return mIsValid; }
    int GetRemainingSeconds() const;
    void AddLevelWin(); // whoever wins the last level in time may come home for his prize later

    // Where he stands on the map, and where he runs to.
    int GetThiefLevel() const { return mThiefLevel; }
    void SetThiefLevel(int level) { mThiefLevel = level; }
    int GetThiefTargetLevel() const;
    bool IsThiefReached() const;
    Prize ClaimCatchPrize(); // and each thief counts for the piggy bank

private:
    Stored<bool> mIsValid{"qv_KeyIsValid_CatchThiefManager"};
    Stored<bool> mIsCaught{"qv_KeyIsCaught_CatchThiefManager"};
    Stored<DateTime> mEndTime{"qv_KeyEndTime_CatchThiefManager"};
    Stored<DateTime> mLastStartTime{"qv_KeyLastStartTime_CatchThiefManager"};
    Stored<int> mStartLevel{"qv_KeyStartPos_CatchThiefManager", -1};
    Stored<int> mThiefLevel{"qv_KeyThiefCurPos_CatchThiefManager", -1};
};

// Lets the player win keys at weekends: one for each new level. Ten of them open a chest. The further a player is, the
// longer his weekend.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/Prize.h"

class KeyActivityManager {
public:
    static constexpr int Target = 10;

    static KeyActivityManager& GetInstance();

    void Init();
    void CheckExpiry(); // with ten keys it stays open until they are used
    void TryOpen();

    void AddLevelWin();
    int GetProgress() const { return mProgress; }
    bool IsValid() const { return mIsValid; }
    int GetRemainingSeconds() const; // -1 when there is nothing to win

    bool CanClaimPrize() const;
    Prize ClaimPrize();

    // The home screen's bar follows when the keys have flown there.
    int GetShownProgress() const { return mShownProgress; }
    bool HasUnshownProgress() const { return mIsValid && mShownProgress < mProgress; }
    void SyncShownProgress() { mShownProgress = mProgress; }

private:
    DateTime GetEnd() const { return mStartTime.Get().AddSeconds(std::int64_t{60} * mDuration); }
    bool CanStartNow() const;
    void SetOpen(bool isOpen);

    Stored<DateTime> mStartTime{"pimMap_KeyStartTime_KeyActivityManager"};
    Stored<int> mDuration{"pimMap_KeyDuration_KeyActivityManager"}; // in minutes
    Stored<int> mProgress{"pimMap_KeyProgress_KeyActivityManager"};
    Stored<bool> mIsValid{"pimMap_KeyIsValid_KeyActivityManager"};
    int mShownProgress = 0;
};

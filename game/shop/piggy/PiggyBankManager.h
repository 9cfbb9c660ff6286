// The piggy bank saves coins for every won star. Once there are enough, the player can break it open, for money and
// sometimes for nothing; each time the next one holds more. What is still in it after a week is lost.
#pragma once

#include "game/app/Stored.h"

#include <span>

struct PiggyBankLevelInfo {
    const char* Label; // "1." to "6."; after the sixth it begins again
    int Capacity;
    int BuyThreshold;
    float Price;    // 0 for a free one
    bool IsLevelUp; // from this one on it holds more
};

class PiggyBankManager {
public:
    static constexpr int CoinsPerStar = 15;

    static PiggyBankManager& GetInstance();

    void Init();
    void CheckExpiry(); // both at every return to the map
    void TryOpen();

    bool IsValid() const { return mIsValid; } // one is there
    bool CanAutoPop() const;
    void AddPopCount() { mPopCount += 1; }
    int GetRemainingSeconds() const; // or -1

    void AddCoins(int coins);
    void SetSavedCoins(int coins);
    int GetSavedCoins() const { return mSaved; }
    bool CanBuy() const;
    bool IsFull() const;
    void ClaimFree();
    void ClaimBought(); // in the store

    // As many as the player has seen arrive. Others may still be flying.
    int GetShownCoins() const { return mShown; }
    bool CanAddCoins() const { return mShown < GetCurrentLevel().Capacity; }
    void SyncShownCoins() { mShown = mSaved; }

    static std::span<const PiggyBankLevelInfo> GetLevels();
    int GetLevelIndex() const;
    const PiggyBankLevelInfo& GetCurrentLevel() const { return GetLevels()[std::size_t(GetLevelIndex())]; }

    // Some levels cost nothing, and any other is free once so many thieves were caught.
    static constexpr int ThievesForOne = 15;
    void AddThief() { mThieves += 1; }
    int GetThieves() const { return mThieves; }
    bool IsFree() const { return IsLevelFree() || mThieves >= ThievesForOne; }

private:
    static bool IsUnlocked();
    bool IsLevelFree() const { return GetCurrentLevel().Price < 0.01f; }
    void Claim();
    void CountClaim();

    Stored<int> mBuyCount{"qv_KeyBuyCount_PiggyBankManager"};
    Stored<bool> mIsValid{"pimMap_KeyIsValid_PiggyBankManager"};
    Stored<DateTime> mEndTime{"pimMap_KeyEndTime_PiggyBankManager"};
    Stored<int> mSaved{"pimMap_KeyProgress_PiggyBankManager"};
    Stored<int> mPopCount{"pimMap_KeyPopCount_PiggyBankManager"};
    Stored<bool> mWasBuyable{"pimMap_KeyCanBuy_PiggyBankManager"}; // reported already; so are the others below
    Stored<bool> mWasFull{"pimMap_KeyIsFull_PiggyBankManager"};
    Stored<bool> mWasOpened{"qv_KeyFirstRound_PiggyBankManager"};
    Stored<int> mThieves{"qv_KeyPiggyBankProgress_CatchThiefManager"};
    int mShown = 0;
};

// The weekly pass. Each day on which the player enters the map signs one day, and opens its two prizes: a free one, and
// one for those who bought the pass this week. What is left on Sunday night is handed out at the next entry.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/Prize.h"

#include <vector>

struct WeekSignPrize {
    Prize Goods;
    int BonusGold = 0; // shown as a pile of its own

    Prize GetSum() const;
    std::vector<RewardItem> List() const;
};

class WeekSignManager {
public:
    static constexpr int DayCount = 5;

    // One half of the pass.
    struct Track {
        const WeekSignPrize prizes[DayCount];
        const bool isPaid;
        Stored<std::vector<int>> claimed;
    };

    static WeekSignManager& GetInstance();

    // At each entry of the map, in this order
    void CheckExpiry();
    void TryOpen();
    void SignToday();

    bool IsValid() const { return mIsValid; }
    bool IsWeekOver() const { return DateTime::Now() >= mEndTime; }
    int GetRemainingSeconds() const;                      // -1 when no week runs
    int GetSignProgress() const { return mSignProgress; } // days signed; the last ones may have no prize
    bool HasBought() const { return mHasBuy; }
    void OnCashTrackBought();
    void AddOpenCount(); // the panel was opened

    const Track& GetFreeTrack() const { return mFree; }
    const Track& GetPaidTrack() const { return mPaid; }
    bool IsClaimed(const Track& track, int day) const;
    bool CanClaim(const Track& track, int day) const;
    bool HasUnclaimedPrize() const;

    WeekSignPrize ClaimFree(int day) { return Claim(mFree, day); } // empty when it can't be claimed
    WeekSignPrize ClaimCash(int day) { return Claim(mPaid, day); }
    std::vector<RewardItem> ClaimRewards(); // all that is left

private:
    WeekSignPrize Claim(Track& track, int day);

    Stored<bool> mIsValid{"qv_KeyIsValid_WeekSignManager"};
    Stored<DateTime> mEndTime{"qv_KeyEndTime_WeekSignManager"};
    Stored<int> mSignProgress{"qv_KeySignProgress_WeekSignManager"};
    Stored<bool> mHasBuy{"qv_KeyHasBuy_WeekSignManager"};
    Stored<DateTime> mLastSignTime{"qv_KeyLastSignTime_WeekSignManager"};
    Stored<int> mOpenCount{"qv_KeyOpenMonthSignUICount_WeekSignManager"}; // since the last sign

    Track mFree{{{{.Lives = 3}},
                 {{.RandomPosRocket = 2}},
                 {{.RandomPosBomb = 2}},
                 {{.RandomPosBall = 2}},
                 {{.InfiniteLifeMinutes = 60}}},
                false,
                Stored<std::vector<int>>("qv_KeyGetPrize_Free_WeekSignManager")};
    Track mPaid{{{{.Coins = 75, .HammerNum = 2}},
                 {{.Coins = 75}, 75},
                 {{.Coins = 75, .CrossRocketNum = 2}},
                 {{.Coins = 75}, 75},
                 {{.Coins = 75, .FerrisWheelNum = 2}}},
                true,
                Stored<std::vector<int>>("qv_KeyGetPrize_Cash_WeekSignManager")};
};

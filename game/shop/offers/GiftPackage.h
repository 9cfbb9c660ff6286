// Offers gift bundles: one of six at a time, for a day, with three hours between two of them. Whoever has bought one is
// offered the next larger one, and whoever has bought them all, any but the first. There is none on a day's first start
// of the game.
#pragma once

#include "game/app/Stored.h"
#include "game/app/store/CommodityPack.h"

class GiftPackage {
public:
    static GiftPackage& GetInstance();

    void Init();
    void ResetDailyCounters(int opens); // on a new day; `opens` is how often the game was started on it

    int GetRemainingSeconds(); // of the bundle that is offered, or -1; begins and ends the offers
    int GetCurrentIndex() const { return mCurrent; }
    const CommodityPack* GetCurrentGift() const; // or none

    bool CanAutoPop();
    void AddPopCount();

    void OnGiftBought();
    void SkipCurrentGift();

private:
    static bool IsUnlocked();
    void Offer(int index, DateTime appearTime);

    Stored<int> mProgress{"keyCurrentProgress_GiftPackage"};
    Stored<DateTime> mLastResetTime{"keyLastResetTime_GiftPackage"};
    Stored<int> mOpensToday{"KeyOpenCountToday_GiftPackage"};
    Stored<DateTime> mLastPopTime{"keyLastPopTime_GiftPackage"};
    Stored<int> mCurrent{"keyCurrentGiftID_GiftPackage", -1};
    Stored<DateTime> mAppearTime{"keyGiftAppearTime_GiftPackage"}; // of this bundle, or the earliest for the next
    Stored<int> mPopsToday{"keyPopCountToday_GiftPackage"};
};

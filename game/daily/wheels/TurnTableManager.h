// Holds what can be won with the prize wheel: it has eight slots, some spins a day for a video, and as many as the
// player likes for coins.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/Prize.h"

#include <span>

struct TurnTableSlot {
    int Id = 0; // its place on the wheel
    ::PrizeType PrizeType = ::PrizeType::none;
    int Count = 0; // minutes of unlimited lives
    const char* IconName = "";
    Vec2 IconSize{140, 140};

    RewardItem ToReward() const;
};

enum class SpinSource { free, ads, gold }; // how a spin was paid for

class TurnTableManager {
public:
    static constexpr int SpinPrice = 50, VideoSpinsADay = 6;

    static TurnTableManager& GetInstance();

    void ResetIfNewDay();
    int GetFreeSpinCount() const { return mFreeCount; }
    bool IsAdLimitReached() const { return mAdsCountInDay >= VideoSpinsADay; }
    int GetAdCooldownSeconds() const; // until the next video may be watched; 0 or less when it may

    static std::span<const TurnTableSlot> GetSlots();
    static const TurnTableSlot* FindSlot(int id); // or none
    int PickSlot() const;                         // for the next spin
    void BookSpin(SpinSource source);             // when it begins: its prize is sure from then on
    void GrantSlot(int id);

private:
    Stored<DateTime> mLastResetTime{"pimMap_KeyLastResetTime_TurnTable"};
    Stored<DateTime> mLastAdsTime{"pimMap_KeyLastAdsTime_TurnTable"};
    Stored<int> mAdsCountInDay{"pimMap_KeyAdsCountInDay_TurnTable"};
    Stored<int> mFreeCount{"pimMap_KeyFreeCount_TurnTableManager"};
};

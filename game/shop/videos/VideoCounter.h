// Counts how many of one kind of video reward the player has taken today, and remembers when the last one was.
#pragma once

#include "game/app/Stored.h"
#include "game/app/player/RewardItem.h"

class VideoCounter {
public:
    VideoCounter(const std::string& lastKey, const std::string& name)
        : mLast(lastKey), mLastReset("pimMap_KeyLastResetTime_" + name), mCount("pimMap_KeyCount_" + name) {}

    void ResetDailyCount(); // on a new day; a clock that was set back begins none
    void AddCount() { mCount += 1; }
    void Mark() { mLast = DateTime::Now(); }
    bool IsDue(int pauseSeconds) const { return mCount < 5 && DateTime::Now() - mLast > pauseSeconds; }

private:
    Stored<DateTime> mLast, mLastReset;
    Stored<int> mCount;
};

VideoCounter& GetShopVideos();

// Give the coins for a video that was watched there.
void PayShopVideo();
void PayLevelListVideo();

// The gift that jumps off the board.
namespace GiftBoxInGame {
void ResetDailyCount(); // at each start of a level
bool CanShow();
void MarkShown();
void OnCoinAdRewarded();
void OnPropAdRewarded(); // the level gives the booster itself
} // namespace GiftBoxInGame

// The box with coins that opens by itself on the map.
namespace GiftBoxLv {
bool CanShow();
void MarkShown();
void OnAdRewarded();
} // namespace GiftBoxLv

// The coins that most videos bring.
inline constexpr int VideoCoins = 10;
RewardItem GetVideoReward();

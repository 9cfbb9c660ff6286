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

// What the videos bring: coins, or a booster that the level gives itself.
void PayShopVideo();
void PayLevelListVideo();
void PayMapGift();
void PayLevelGiftCoins();
void CountLevelGift();

// The gift that jumps off the board.
namespace LevelGiftOffer {
void ResetDailyCount(); // at each start of a level
bool CanShow();
void MarkShown();
} // namespace LevelGiftOffer

// The box with coins that opens by itself on the map.
namespace MapGift {
bool CanShow();
void MarkShown();
} // namespace MapGift

// The coins that most videos bring.
inline constexpr int VideoCoins = 10;
RewardItem GetVideoReward();

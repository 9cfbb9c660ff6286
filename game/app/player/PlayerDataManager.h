// Keeps the player's record, and gives back lives with time.
#pragma once

#include "engine/base/CallbackList.h"
#include "engine/base/DateTime.h"
#include "game/app/player/PlayerData.h"

#include <string_view>

class PlayerDataManager {
public:
    static constexpr int MaxLive = 5;
    static constexpr int LiveRestoreTime = 900; // seconds for one life
    static constexpr int StarPrizeRequireNum = 20;

    static PlayerDataManager& GetInstance();

    void Load();
    bool IsLoaded() const { return mLoaded; }
    void Save() const;

    PlayerData& GetPlayerData() { return mPlayerData; }
    const PlayerData& GetPlayerData() const { return mPlayerData; }
    void SetPlayerData(const PlayerData& data); // saves it too
    void AddCollectedStars(int count);
    bool IsNonPayingUser() const { return mPlayerData.UserTotalCash <= 0.1f; }

    // Lives
    void UseLife();
    void BuyLives(int gold, int lives);
    void RegenerateLives();
    DateTime GetLiveRestoreTime() const { return mLiveRestoreTime; } // the next life counts from here
    void SetPlayerInGame(bool isInGame); // leaving the game with this on costs a life at the next start

    // Unlimited lives
    DateTime GetInfiniteLifeEndTime() const;
    bool HasInfiniteLives() const { return DateTime::Now() < GetInfiniteLifeEndTime(); }
    // For ever means for ten years and more: then no time is shown.
    bool HasLivesForEver() const { return DateTime::Now().AddDays(3650) <= GetInfiniteLifeEndTime(); }
    void AddInfiniteLifeHours(float hours);

    // Merges the server's copy: the better of each value wins.
    struct CloudValues {
        int gold, randomRocket, randomBomb, randomBall, hammer, crossRocket, ferrisWheel, hasRate, removeAds;
        int collectedStars, level;
    };
    void MergeCloudData(const CloudValues& cloud);
    void MergeCloudInfiniteLifeTime(std::string_view end);
    void UploadProgress() const; // the level that the player has reached, and his stars

    // Windows that show what the player has join this list. A change of scene clears it.
    CallbackList<> mAc_Refresh;
    CallbackList<> onBought; // something was bought or won, maybe in front of the windows that join this list

    // For the adverts after a level: whether the gift box was offered, and whether the offer of more moves was refused.
    bool blShowGifDlgInGame = false, blShowAdGameOver = false;

private:
    void LeaveAbandonedLevel();
    void RestartLifeClock(DateTime from);

    PlayerData mPlayerData;
    bool mLoaded = false;
    DateTime mLiveRestoreTime, mInfiniteLifeStartTime, mInfiniteLifeEndTime;
};

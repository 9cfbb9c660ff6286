#include "game/app/player/PlayerDataManager.h"

#include "engine/base/Log.h"
#include "engine/device/Store.h"
#include "game/app/GameConfigManager.h"
#include "game/app/Only.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/PlatformHelper.h"

#include <algorithm>
#include <cmath>

static constexpr std::string_view restoreTimeKey = "pimMap_KeyLiveRestoreTime";
static constexpr std::string_view infiniteStartKey = "wq_KeyLiveInfiniteStartTime_PlayerDataManager";
static constexpr std::string_view infiniteEndKey = "pimMap_KeyLiveInfiniteTime"; // WrongClock spares both by name
static constexpr std::string_view inGameKey = "pimMap_KeyPlayerIsInGame";

PlayerDataManager& PlayerDataManager::GetInstance() { return Only<PlayerDataManager>(); }

// All that is stored of the record: the key, and what a new player begins with.
template <class Data, class Visit>
static void ForEachField(Data& data, const Visit& visit) {
    visit("pimMap_KeyHammerNum", data.HammerNum, 1);
    visit("pimMap_KeyRocketVNum", data.RocketVNum, 0);
    visit("pimMap_KeyRocketHNum", data.RocketHNum, 0);
    visit("pimMap_KeyCrossRocketNum", data.CrossRocketNum, 1);
    visit("pimMap_KeyBombNum", data.BombNum, 0);
    visit("pimMap_KeyFerrisWheelNum", data.FerrisWheelNum, 1);
    visit("pimMap_KeyRandomPosRocket", data.RandomPosRocket, 1);
    visit("pimMap_KeyRandomPosBomb", data.RandomPosBomb, 1);
    visit("pimMap_KeyRandomPosBall", data.RandomPosBall, 1);
    visit("pimMap_KeyLive", data.Live, PlayerDataManager::MaxLive);
    visit("pimMap_KeyGold", data.Gold, 100);
    visit("pimMap_KeyUserTotalCash", data.UserTotalCash, 0);
    visit("pimMap_KeyRemoveAds", data.RemoveAds, 0);
    visit("pimMap_KeyHasBuyFirstPackInShop", data.HasBuyFirstPackInShop, 0);
    visit("pimMap_KeyHasRate", data.HasRate, 0);
    visit("pimMap_KeyRateTipLevel", data.RateTipLevel,
          GameConfigManager::GetInstance().GetUnlockLevels().DefaultRateTipLevel);
    visit("pimMap_KeyShopShowAllItem", data.ShopShowAllItem, 0);
    visit("pimMap_KeyHasGetProgressPrize", data.ProgressPrizeLevel, 0);
    visit("pimMap_KeyCollectStarNum", data.CollectStarNum, 0);
}

static void Read(const char* key, int& field, int otherwise) { field = Store::Get().GetInt(key, otherwise); }
static void Read(const char* key, float& field, int otherwise) { field = Store::Get().GetFloat(key, float(otherwise)); }
static void Read(const char* key, CloudCount& field, int otherwise) {
    field.Restore(Store::Get().GetInt(key, otherwise));
}

void PlayerDataManager::Load() {
    const DateTime now = DateTime::Now();
    const Store& store = Store::Get();
    mLoaded = true;
    ForEachField(mPlayerData, [](const char* key, auto& field, int otherwise) { Read(key, field, otherwise); });
    mPlayerData.ShopShowAllItem = 1;

    if (const auto restoreTime = store.GetDate(restoreTimeKey)) mLiveRestoreTime = *restoreTime;
    else RestartLifeClock(now);
    mInfiniteLifeStartTime = store.GetDate(infiniteStartKey).value_or(now);
    mInfiniteLifeEndTime = store.GetDate(infiniteEndKey).value_or(now.AddSeconds(-1));
    if (store.GetInt(inGameKey) == 1) LeaveAbandonedLevel();
}

// Takes a life when the game was closed in the middle of a level. The next one doesn't take longer for it.
void PlayerDataManager::LeaveAbandonedLevel() {
    if (!HasInfiniteLives()) {
        mPlayerData.Live = std::max(0, mPlayerData.Live - 1);
        Save();
    }
    SetPlayerInGame(false);
    onLevelLost();
}

void PlayerDataManager::Save() const {
    if (!mLoaded) return LogError("the player's record isn't loaded yet, so it isn't saved");
    Store& store = Store::Get();
    ForEachField(mPlayerData, [&](const char* key, const auto& field, int) {
        if constexpr (std::is_same_v<decltype(field), const float&>) store.SetFloat(key, field);
        else store.SetInt(key, field);
    });
}

void PlayerDataManager::SetPlayerData(const PlayerData& data) {
    if (&data != &mPlayerData) mPlayerData = data;
    Save();
}

void PlayerDataManager::AddCollectedStars(int count) {
    mPlayerData.CollectStarNum += count;
    Save();
}

void PlayerDataManager::SetPlayerInGame(bool isInGame) { Store::Get().SetInt(inGameKey, isInGame); }

void PlayerDataManager::RestartLifeClock(DateTime from) {
    mLiveRestoreTime = from;
    Store::Get().SetDate(restoreTimeKey, from);
}

// Called every second. While the lives are full, their clock stands still, and UseLife starts it again. If the
// phone's clock was set back, none come until it is as late as before.
void PlayerDataManager::RegenerateLives() {
    const std::int64_t elapsed = DateTime::Now() - mLiveRestoreTime;
    if (!mLoaded || elapsed <= LiveRestoreTime || mPlayerData.Live >= MaxLive) return;
    const std::int64_t restored = elapsed / LiveRestoreTime;
    mPlayerData.Live = int(std::clamp<std::int64_t>(mPlayerData.Live + restored, 0, MaxLive));
    Save();
    RestartLifeClock(mLiveRestoreTime.AddSeconds(restored * LiveRestoreTime));
}

void PlayerDataManager::UseLife() {
    if (HasInfiniteLives()) return;
    if (mPlayerData.Live >= MaxLive) RestartLifeClock(DateTime::Now());
    mPlayerData.Live = std::max(0, mPlayerData.Live - 1);
    Save();
}

void PlayerDataManager::BuyLives(int gold, int lives) {
    mPlayerData.Gold = std::max(0, mPlayerData.Gold - gold);
    mPlayerData.Live += lives;
    if (PlatformHelper::GetPlatform() == PlatformType::ios) mPlayerData.Live = std::min(mPlayerData.Live, MaxLive);
    Save();
    RestartLifeClock(DateTime::Now());
}

// When the phone's clock stands before their start, somebody has turned it back, and the unlimited lives count as over.
DateTime PlayerDataManager::GetInfiniteLifeEndTime() const {
    const DateTime now = DateTime::Now();
    return now < mInfiniteLifeStartTime ? now.AddSeconds(-1) : mInfiniteLifeEndTime;
}

// Of lives that were given while the clock was ahead, only the length counts: their end would be years away.
void PlayerDataManager::AddInfiniteLifeHours(float hours) {
    constexpr int lastYear = 8999; // so that a hundred years more can still be written
    const DateTime now = DateTime::Now();
    Store& store = Store::Get();
    if (hours > 0.001f) {
        const std::int64_t left = mInfiniteLifeEndTime - std::max(now, mInfiniteLifeStartTime);
        const DateTime from = now.AddSeconds(std::max<std::int64_t>(0, left));
        if (from.ToParts().year <= lastYear) mInfiniteLifeEndTime = from.AddSeconds(std::llround(double(hours) * 3600));
        mInfiniteLifeStartTime = now;
        store.SetDate(infiniteStartKey, now);
        store.SetDate(infiniteEndKey, mInfiniteLifeEndTime);
    }
    if (hours > 0) mPlayerData.Live = std::max(mPlayerData.Live, MaxLive);
    Save();
    NativeBridge::UploadLifeTime(mInfiniteLifeEndTime.ToString());
}

// A player who had a wrong clock when he got his lives, and has set it right, gets back here what is left of them.
void PlayerDataManager::MergeCloudInfiniteLifeTime(std::string_view end) {
    const DateTime cloudEnd = DateTime::Parse(end).value_or(DateTime()), ownEnd = GetInfiniteLifeEndTime();
    if (ownEnd == cloudEnd) return;
    if (ownEnd > cloudEnd) return NativeBridge::UploadLifeTime(ownEnd.ToString());
    mInfiniteLifeStartTime = DateTime::Now();
    mInfiniteLifeEndTime = cloudEnd;
    Store::Get().SetDate(infiniteStartKey, mInfiniteLifeStartTime);
    Store::Get().SetDate(infiniteEndKey, cloudEnd);
}

template <class Count>
static void Merge(Count& local, int cloud) {
    const int held = local;
    if (cloud < held) local.Upload(held);
    else local.Restore(cloud);
}

void PlayerDataManager::MergeCloudData(const CloudValues& cloud) {
    PlayerData& player = mPlayerData;
    Merge(player.Gold, cloud.gold);
    Merge(player.RandomPosRocket, cloud.randomRocket);
    Merge(player.RandomPosBomb, cloud.randomBomb);
    Merge(player.RandomPosBall, cloud.randomBall);
    Merge(player.HammerNum, cloud.hammer);
    Merge(player.CrossRocketNum, cloud.crossRocket);
    Merge(player.FerrisWheelNum, cloud.ferrisWheel);
    Merge(player.HasRate, cloud.hasRate);
    Merge(player.RemoveAds, cloud.removeAds);
    player.CollectStarNum = std::max(player.CollectStarNum, cloud.collectedStars);

    if (cloud.level < GetReachedLevel()) UploadProgress();
    Save();
}

void PlayerDataManager::UploadProgress() const {
    const ProgressManager& progress = ProgressManager::GetInstance();
    NativeBridge::UploadProgress(progress.mCurrentLevel, mPlayerData.CollectStarNum, progress.GetTotalStars());
}

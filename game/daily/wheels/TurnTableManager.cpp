#include "game/daily/wheels/TurnTableManager.h"

#include "game/app/Only.h"
#include "game/app/native/PlatformHelper.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/Lots.h"
#include "game/app/player/PlayerDataManager.h"

#include <fmt/format.h>

#include <algorithm>

// For each slot the number of its last percent: see DrawSlot. On one platform, players who are short of lives have
// better chances for some.
struct WheelOdds {
    int usual[8], withFewLives[8];
};
static constexpr WheelOdds androidOdds{{4, 14, 24, 40, 50, 80, 90, 100}, {4, 14, 24, 40, 50, 80, 90, 100}};
static constexpr WheelOdds iosOdds{{4, 14, 24, 34, 54, 64, 84, 100}, {4, 14, 24, 34, 44, 74, 84, 100}};

static bool IsIos() { return PlatformHelper::GetPlatform() == PlatformType::ios; }

TurnTableManager& TurnTableManager::GetInstance() { return Only<TurnTableManager>(); }

std::span<const TurnTableSlot> TurnTableManager::GetSlots() {
    using enum PrizeType;
    static const TurnTableSlot lives = IsIos() ? TurnTableSlot{5, live_Infinite, 60, IconNames::InfiniteHeart}
                                               : TurnTableSlot{5, live, 5, IconNames::Heart};
    static const TurnTableSlot slots[] = {{0, gold, 500, IconNames::CoinPack4, {219, 150}},
                                          {1, prop_ferrisWheel, 1, IconNames::FerrisWheel},
                                          {2, gold, 10, IconNames::CoinPack3},
                                          {3, gold, 5, IconNames::CoinPack2},
                                          {4, prop_RandomPosBomb, 3, IconNames::Bomb},
                                          lives,
                                          {6, prop_RandomPosRocket, 3, IconNames::Rocket},
                                          {7, prop_hammer, 1, IconNames::Hammer}};
    return slots;
}

RewardItem TurnTableSlot::ToReward() const {
    const bool isTime = PrizeType == ::PrizeType::live_Infinite;
    const std::string count = isTime ? GetLifeTimeText(Count, LifeTime::largestUnit) : fmt::format("{}", Count);
    return {Id, PrizeType, Count, IconName, count, IconSize};
}

const TurnTableSlot* TurnTableManager::FindSlot(int id) {
    const auto slot = std::ranges::find(GetSlots(), id, &TurnTableSlot::Id);
    return slot == GetSlots().end() ? nullptr : &*slot;
}

// When the clock was set back, no new day begins.
void TurnTableManager::ResetIfNewDay() {
    if (!BeginsLaterDay(mLastResetTime)) return;
    mAdsCountInDay = 0;
    mFreeCount = 0;
}

int TurnTableManager::GetAdCooldownSeconds() const {
    static constexpr int freeOfWait = 3, wait = 1800;
    const std::int64_t left = (mAdsCountInDay < freeOfWait ? 0 : wait) - (DateTime::Now() - mLastAdsTime);
    return int(std::clamp<std::int64_t>(left, -1, std::numeric_limits<int>::max()));
}

int TurnTableManager::PickSlot() const {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    const bool hasLives = players.GetPlayerData().Live > 3 || players.HasInfiniteLives();
    const WheelOdds& odds = IsIos() ? iosOdds : androidOdds;
    return DrawSlot(hasLives ? odds.usual : odds.withFewLives);
}

void TurnTableManager::BookSpin(SpinSource source) {
    if (source == SpinSource::ads) {
        mAdsCountInDay += 1;
        mLastAdsTime = DateTime::Now();
    } else if (source == SpinSource::free) {
        mFreeCount += -1;
        mLastAdsTime = DateTime(); // nobody waits for the next video
    }
}

void TurnTableManager::GrantSlot(int id) {
    if (const TurnTableSlot* const slot = FindSlot(id))
        GrantPrize(MakePrize(slot->PrizeType, slot->Count), GetPlatformLifeCap());
}

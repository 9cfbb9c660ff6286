#include "game/daily/chests/ChestPrizes.h"

#include "game/app/native/PlatformHelper.h"
#include "game/app/player/Lots.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/levelflow/start/StartBoosters.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include <algorithm>

static PlayerDataManager& GetPlayers() { return PlayerDataManager::GetInstance(); }
static bool IsAndroid() { return PlatformHelper::GetPlatform() == PlatformType::android; }

static Prize RollCoins(int step) { return {.Coins = step * GetLots().Range(1, 4)}; }

static Prize RollBooster() { return MakePrize(StartBoosterKinds[GetLots().Range(0, 3)], 1); }

// Some players get half an hour with every chest, in place of single lives.
static PrizeCards WithHalfHour(PrizeCards cards) {
    if (!FeatureAndStrategyManager::IsActive(StrategyId::live_30_minute)) return cards;
    const auto lives =
        std::ranges::find_if(cards, [](const Prize& card) { return card.Lives > 0 || card.InfiniteLifeMinutes > 0; });
    const Prize halfHour{.InfiniteLifeMinutes = 30};
    if (lives == cards.end()) cards.push_back(halfHour);
    else if (lives->InfiniteLifeMinutes < halfHour.InfiniteLifeMinutes) *lives = halfHour;
    return cards;
}

PrizeCards RollProgressPrize() {
    PrizeCards cards{RollCoins(5), RollBooster()};
    const bool isFirst = GetPlayers().GetPlayerData().ProgressPrizeLevel == 0;
    if (isFirst && IsAndroid()) cards.push_back({.InfiniteLifeMinutes = 30});
    return WithHalfHour(cards);
}

PrizeCards RollStarPrize() {
    const bool hasLives = GetPlayers().GetPlayerData().Live > 3 || GetPlayers().HasInfiniteLives();
    if (hasLives) return WithHalfHour({RollCoins(5), RollBooster()});
    const Prize lives = IsAndroid() ? Prize{.Lives = 5} : Prize{.InfiniteLifeMinutes = 30 * GetLots().Range(1, 5)};
    return WithHalfHour({lives, RollCoins(5)});
}

PrizeCards RollPresent(bool isFirst) {
    if (isFirst) return {{.Coins = 50}, {.InfiniteLifeMinutes = 30}};
    return {RollCoins(10), RollBooster(), {.InfiniteLifeMinutes = 10 * GetLots().Range(1, 4)}};
}

std::string GetPrizeName(PrizeType type) {
    switch (type) {
        case PrizeType::gold: return "{Coin}";
        case PrizeType::prop_RandomPosRocket: return "{Missile}";
        case PrizeType::prop_RandomPosBomb: return "{Bomb}";
        case PrizeType::prop_RandomPosBall: return "{RainbowBall}";
        case PrizeType::live:
        case PrizeType::live_Infinite: return "{Live}";
        default: return "";
    }
}

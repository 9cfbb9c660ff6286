// A table has a row for each thing that a prize may hold: where it is counted, and where it goes.
#include "game/app/player/Prize.h"

#include "game/app/CommonHelper.h"
#include "game/app/player/IconNames.h"
#include "game/app/player/PlayerDataManager.h"

#include <fmt/format.h>

#include <algorithm>

namespace {

struct Good {
    PrizeType type;
    int Prize::*count;
    CloudCount PlayerData::*owned;
};

constexpr Good goods[] = {
    {PrizeType::gold, &Prize::Coins, &PlayerData::Gold},
    {PrizeType::prop_RandomPosRocket, &Prize::RandomPosRocket, &PlayerData::RandomPosRocket},
    {PrizeType::prop_RandomPosBomb, &Prize::RandomPosBomb, &PlayerData::RandomPosBomb},
    {PrizeType::prop_RandomPosBall, &Prize::RandomPosBall, &PlayerData::RandomPosBall},
    {PrizeType::prop_hammer, &Prize::HammerNum, &PlayerData::HammerNum},
    {PrizeType::prop_rocket_cross, &Prize::CrossRocketNum, &PlayerData::CrossRocketNum},
    {PrizeType::prop_ferrisWheel, &Prize::FerrisWheelNum, &PlayerData::FerrisWheelNum},
};

} // namespace

Prize& Prize::operator+=(const Prize& more) {
    for (const Good& good : goods) this->*good.count += more.*good.count;
    InfiniteLifeMinutes += more.InfiniteLifeMinutes;
    Lives += more.Lives;
    return *this;
}

Prize MakePrize(PrizeType type, int count) {
    Prize prize;
    for (const Good& good : goods)
        if (good.type == type) prize.*good.count = count;
    if (type == PrizeType::live) prize.Lives = count;
    if (type == PrizeType::live_Infinite) prize.InfiniteLifeMinutes = count;
    return prize;
}

CloudCount* FindCount(PrizeType type) {
    const auto good = std::ranges::find(goods, type, &Good::type);
    return good == std::end(goods) ? nullptr : &(PlayerDataManager::GetInstance().GetPlayerData().*good->owned);
}

void GrantPrize(const Prize& prize, LifeCap cap) {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
    for (const Good& good : goods)
        if (const int count = prize.*good.count; count != 0) player.*good.owned += count;
    const int lives = player.Live + prize.Lives;
    player.Live = cap == LifeCap::none ? lives : std::max(player.Live, std::min(lives, PlayerDataManager::MaxLive));
    players.SetPlayerData(player);
    if (prize.InfiniteLifeMinutes > 0) players.AddInfiniteLifeHours(float(prize.InfiniteLifeMinutes) / 60);
}

std::string GetLifeTimeText(int minutes, LifeTime unit) {
    if (unit == LifeTime::minutes || minutes < 60) return fmt::format("{}m", minutes);
    return minutes < 1440 ? fmt::format("{}H", minutes / 60) : fmt::format("{}D", minutes / 1440);
}

std::vector<RewardItem> ListPrize(const Prize& prize, LifeTime unit) {
    std::vector<RewardItem> lines;
    const auto add = [&](PrizeType type, int count, const char* icon, std::string text) {
        if (count > 0) lines.push_back({0, type, count, icon, std::move(text)});
    };
    for (const Good& good : goods) {
        const int count = prize.*good.count;
        const bool isCoins = good.type == PrizeType::gold;
        add(good.type, count, isCoins ? IconNames::Coin : CommonHelper::GetBoosterIconName(good.type),
            fmt::format("{}", count));
    }
    const int minutes = prize.InfiniteLifeMinutes;
    add(PrizeType::live_Infinite, minutes, IconNames::InfiniteHeart, GetLifeTimeText(minutes, unit));
    add(PrizeType::live, prize.Lives, IconNames::Heart, fmt::format("{}", prize.Lives));
    return lines;
}

#include "game/platform/counters/Counters.h"

#include "engine/device/Store.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/native/SelfMaxSDK.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/platform/counters/BandCounter.h"
#include "game/platform/counters/DayCounter.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include <fmt/format.h>

using enum BandCounter::Kind;
using enum BandCounter::Period;

static const Bands coins{100, 200, 300, 400, 500, 600, 700, 800, 900, 1000};
static const Bands cash{10, 20, 30, 40, 50, 60, 70, 80, 90, 100};
static const Bands totalCash{10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 200, 500, 1000};
static const Bands each{1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11};

static const BandCounter coinsGotLate("GoldGetAtDay_5_To_7", "qv_", Coins, DaysFiveToSeven, coins),
    coinsPaidLate("GoldPayAtDay_5_To_7", "qv_", Coins, DaysFiveToSeven, coins),
    coinsGot("GoldGetInSevenDay", "pimMap_", Coins, Week, coins),
    coinsPaid("GoldPayInSevenDay", "pimMap_", Coins, Week, coins),
    cashPaid("CashNumInSevenDay", "pimMap_", Cash, Week, cash),
    cashPaidInAll("TotalCashNumManager", "pimMap_", Cash, Always, totalCash);
static const DayCounter interstitials("ChaPingNumManager", "pimMap_KeyChaPingNum_", {0, 1, 4, 6, 8, 11}),
    eachInterstitial("ChaPingStatisticsManager", "pimMap_KeyChaPingNum_", each),
    videos("VideoStatisticsManager", "pimMap_KeyVideoNum_", each);

// Tells once a day how many coins the player begins with.
static void TellCoinsOfToday() {
    constexpr const char* key = "pimMap_KeyLastTime_GoldNumWhileAppOpen";
    const DateTime now = DateTime::Now();
    if (now.Date() == Store::Get().GetDate(key).value_or(DateTime()).Date()) return;
    Store::Get().SetDate(key, now);
    const std::string event =
        GetBandEvent("GoldNumWhileAppOpen", {200, 400, 600, 800, 1000, 1200, 1400, 1600, 1800, 2000},
                     int(PlayerDataManager::GetInstance().GetPlayerData().Gold));
    if (!event.empty()) NativeBridge::SetAdjustEvent(event);
}

// When somebody has watched many videos of one network in a day, that is told at once.

static const std::string networkKey = "wq_KeyCount_VideoStatistics_Immediately_Manager";
static const std::string networkResetKey = "wq_KeyLastResetTime_VideoStatistics_Immediately_Manager";
static constexpr const char* networks[] = {"facebook", "admob"};

static void BeginNetworkDay() {
    Store& store = Store::Get();
    if (DateTime::Now().Date() == store.GetDate(networkResetKey).value_or(DateTime()).Date()) return;
    store.SetDate(networkResetKey, DateTime::Now());
    store.SetInt(networkKey, 0);
    for (const std::string network : networks) store.SetInt(networkKey + "_" + network, 0);
}

// Each video looks at the numbers of both networks, so the same number may be told several times.
static void CountForNetwork(const std::string& shown) {
    BeginNetworkDay();
    Store& store = Store::Get();
    store.SetInt(networkKey, store.GetInt(networkKey) + 1);
    for (const std::string network : networks) {
        const std::string key = networkKey + "_" + network;
        if (shown == network) store.SetInt(key, store.GetInt(key) + 1);
        if (const int count = store.GetInt(key); count == 5 || count == 8 || count == 10)
            NativeBridge::SetAdjustEvent(fmt::format("VideoStatistics_Immediately_Manager_{}_{}", network, count));
    }
}

void StartCounters() {
    for (const BandCounter* const counter : {&coinsGot, &coinsPaid, &cashPaid}) counter->BeginWeek();
    interstitials.BeginDay();
    TellCoinsOfToday();
    eachInterstitial.BeginDay();
    videos.BeginDay();
    BeginNetworkDay();
}

static const Handler countingCoins(onCoinsChanged, [](int change) {
    FeatureAndStrategyManager* const player = FeatureAndStrategyManager::GetInstance();
    if (change > 0) {
        coinsGot.Add(change);
        coinsGotLate.Add(change);
        if (player) player->AddGoldGot(change);
    } else {
        coinsPaid.Add(-change);
        coinsPaidLate.Add(-change);
        if (player) player->AddGoldUsed(-change);
    }
});

void CountPurchase(float dollars) {
    cashPaid.Add(dollars);
    cashPaidInAll.Add(dollars);
    if (auto* const player = FeatureAndStrategyManager::GetInstance()) player->AddPayCount();
}

static const Handler countingInterstitials(onInterstitialShown, &CountInterstitial);

void CountInterstitial() {
    interstitials.Add();
    eachInterstitial.Add();
    if (auto* const player = FeatureAndStrategyManager::GetInstance()) player->AddInterstitialCount();
}

void CountVideo(const std::string& network) {
    videos.Add();
    if (auto* const player = FeatureAndStrategyManager::GetInstance()) player->AddVideoCount();
    CountForNetwork(network);
}

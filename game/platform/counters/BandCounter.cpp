#include "game/platform/counters/BandCounter.h"

#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"

#include <algorithm>

BandCounter::BandCounter(std::string name, const std::string& keyPrefix, Kind kind, Period period, Bands bands)
    : mName(std::move(name)),
      mTotalKey(keyPrefix + (kind == Kind::Cash ? "KeyCashNum_" : "KeyGoldNum_") + mName),
      mStartKey(keyPrefix + "KeyStartTime_" + mName),
      mSentKey(keyPrefix + "KeyMessageHasSend_" + mName),
      mKind(kind),
      mPeriod(period),
      mBands(std::move(bands)),
      mInit(mName + ".Init", [this] { CheckWindow(); }),
      mAdd(mName + (kind == Kind::Cash ? ".AddCash" : ".AddGold"), [this](double amount) { Add(amount); }) {}

// A new week begins when the old one is found to be over.
void BandCounter::CheckWindow() {
    constexpr int week = 168 * 3600;
    Store& store = Store::Get();
    if (mPeriod != Period::Week || DateTime::Now() - store.GetDate(mStartKey).value_or(DateTime()) <= week) return;
    store.SetDate(mStartKey, DateTime::Now());
    store.Delete(mTotalKey);
    store.Delete(mSentKey);
    store.Save();
}

void BandCounter::Add(double amount) {
    if (mPeriod == Period::DaysFiveToSeven && !AppOpenCountManager::GetInstance().IsOnDays5To7()) return;
    CheckWindow();
    Store& store = Store::Get();
    double total = amount;
    if (mKind == Kind::Cash) store.SetFloat(mTotalKey, float(total += store.GetFloat(mTotalKey)));
    else store.SetInt(mTotalKey, int(total += store.GetInt(mTotalKey)));
    store.Save();
    SendOnce(GetBandEvent(mName, mBands, total));
    if (mKind == Kind::Cash && mPeriod == Period::Week) SendOnce(mName + "_first");
}

void BandCounter::SendOnce(const std::string& event) const {
    Store& store = Store::Get();
    const std::string sent = store.GetString(mSentKey);
    const std::vector<std::string_view> events = Split(sent, ',');
    if (event.empty() || std::ranges::find(events, event) != events.end()) return;
    NativeBridge::SetAdjustEvent(event);
    store.SetString(mSentKey, sent + event + ",");
    store.Save();
}

using enum BandCounter::Kind;
using enum BandCounter::Period;

static const Bands coins{100, 200, 300, 400, 500, 600, 700, 800, 900, 1000};
static const Bands cash{10, 20, 30, 40, 50, 60, 70, 80, 90, 100};
static const Bands totalCash{10, 20, 30, 40, 50, 60, 70, 80, 90, 100, 200, 500, 1000};

static const BandCounter bandCounters[] = {
    {"GoldGetAtDay_5_To_7", "qv_", Coins, DaysFiveToSeven, coins},
    {"GoldPayAtDay_5_To_7", "qv_", Coins, DaysFiveToSeven, coins},
    {"GoldGetInSevenDay", "pimMap_", Coins, Week, coins},
    {"GoldPayInSevenDay", "pimMap_", Coins, Week, coins},
    {"CashNumInSevenDay", "pimMap_", Cash, Week, cash},
    {"TotalCashNumManager", "pimMap_", Cash, Always, totalCash},
};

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
      mBands(std::move(bands)) {}

void BandCounter::BeginWeek() const {
    constexpr int week = 168 * 3600;
    Store& store = Store::Get();
    if (mPeriod != Period::Week || DateTime::Now() - store.GetDate(mStartKey).value_or(DateTime()) <= week) return;
    store.SetDate(mStartKey, DateTime::Now());
    store.Delete(mTotalKey);
    store.Delete(mSentKey);
}

void BandCounter::Add(double amount) const {
    if (mPeriod == Period::DaysFiveToSeven && !AppOpenCountManager::GetInstance().IsOnDays5To7()) return;
    BeginWeek();
    Store& store = Store::Get();
    double total = amount;
    if (mKind == Kind::Cash) store.SetFloat(mTotalKey, float(total += store.GetFloat(mTotalKey)));
    else store.SetInt(mTotalKey, int(total += store.GetInt(mTotalKey)));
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
}

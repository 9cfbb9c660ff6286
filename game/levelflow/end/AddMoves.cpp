// When the clock was set back, no new day begins.
#include "game/levelflow/end/AddMoves.h"

#include "engine/device/Store.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

#include <algorithm>

static constexpr const char *resetKey = "pimMap_KeyLastResetTime_AddMoves", *countKey = "pimMap_KeyCountInDay_AddMoves";

AddMoves& AddMoves::GetInstance() { return Only<AddMoves>(); }

void AddMoves::Init() {
    mLastResetTime = DateTime::Parse(Store::Get().GetString(resetKey)).value_or(DateTime());
    mCountInDay = Store::Get().GetInt(countKey);
}

void AddMoves::ResetIfNewDay() {
    const DateTime now = DateTime::Now();
    if (now < mLastResetTime || now.Date() == mLastResetTime.Date()) return;
    mCountInDay = 0;
    mLastResetTime = now;
    Store& store = Store::Get();
    store.SetInt(countKey, mCountInDay);
    store.SetString(resetKey, now.ToString());
    store.Save();
}

void AddMoves::AddVideoCount() {
    Store& store = Store::Get();
    store.SetInt(countKey, ++mCountInDay);
    store.Save();
    NativeBridge::SetAdjustEvent(fmt::format("revive_video_{}_of_day", std::min(mCountInDay, 5)));
}

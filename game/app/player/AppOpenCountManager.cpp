#include "game/app/player/AppOpenCountManager.h"

#include "engine/device/Store.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

AppOpenCountManager& AppOpenCountManager::GetInstance() { return Only<AppOpenCountManager>(); }

static constexpr std::string_view firstRunKey = "qv_KeyFirstRunTime_AppOpenCountManager";

void AppOpenCountManager::ArriveOn(DateTime firstRun) {
    Store::Get().SetDate(firstRunKey, firstRun);
    Load();
}

void AppOpenCountManager::Load() {
    constexpr std::string_view openCountKey = "qv_KeyAppOpenCount_AppOpenCountManager";
    constexpr std::string_view dailyCountKey = "qv_KeyOpenCount_Deduplication_AppOpenCountManager";
    constexpr std::string_view lastOpenKey = "qv_KeyLastOpenTime_AppOpenCountManager";

    const DateTime now = DateTime::Now();
    Store& store = Store::Get();
    if (!store.GetDate(firstRunKey)) {
        store.SetDate(firstRunKey, now);
        store.SetInt("qv_KeyIsNewPlayer_AppOpenCountManager", 1);
    }
    mFirstRunTime = *store.GetDate(firstRunKey);
    mOpenCount = store.GetInt(openCountKey) + 1;
    store.SetInt(openCountKey, mOpenCount);

    if (store.GetDate(lastOpenKey).value_or(DateTime()).Date() != now.Date()) {
        const int days = store.GetInt(dailyCountKey) + 1;
        store.SetInt(dailyCountKey, days);
        store.SetDate(lastOpenKey, now);
        if (IsWithinFirstWeek() && days <= 7) NativeBridge::SetAdjustEvent(fmt::format("opened_on_{}_days", days));
    }
}

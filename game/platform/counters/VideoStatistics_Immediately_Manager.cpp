// Tells the outside statistics at once when somebody has watched many videos of one network in a day.
#include "engine/device/Store.h"
#include "game/app/Named.h"
#include "game/app/native/NativeBridge.h"

#include <fmt/format.h>

static const std::string countKey = "wq_KeyCount_VideoStatistics_Immediately_Manager";
static const std::string resetKey = "wq_KeyLastResetTime_VideoStatistics_Immediately_Manager";
static constexpr const char* networks[] = {"facebook", "admob"};

static void CheckWindow() {
    Store& store = Store::Get();
    if (DateTime::Now().Date() == store.GetDate(resetKey).value_or(DateTime()).Date()) return;
    store.SetDate(resetKey, DateTime::Now());
    store.SetInt(countKey, 0);
    for (const std::string network : networks) store.SetInt(countKey + "_" + network, 0);
    store.Save();
}

// Each video looks at the numbers of both networks, so the same number may be told several times.
static void AddCount(const std::string& shown) {
    CheckWindow();
    Store& store = Store::Get();
    store.SetInt(countKey, store.GetInt(countKey) + 1);
    for (const std::string network : networks) {
        const std::string key = countKey + "_" + network;
        if (shown == network) store.SetInt(key, store.GetInt(key) + 1);
        if (const int count = store.GetInt(key); count == 5 || count == 8 || count == 10)
            NativeBridge::SetAdjustEvent(fmt::format("VideoStatistics_Immediately_Manager_{}_{}", network, count));
    }
    store.Save();
}

static const Entry initVideos("VideoStatistics_Immediately_Manager.Init", CheckWindow);
static const Entry add("VideoStatistics_Immediately_Manager.AddCount", AddCount);

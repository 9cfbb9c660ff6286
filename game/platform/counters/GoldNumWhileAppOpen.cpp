// Tells the outside statistics once a day how many coins the player begins with.
#include "engine/device/Store.h"
#include "game/app/Named.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/platform/counters/EventBands.h"

static const Entry init("GoldNumWhileAppOpen.Init", [] {
    constexpr const char* key = "pimMap_KeyLastTime_GoldNumWhileAppOpen";
    const DateTime now = DateTime::Now();
    if (now.Date() == Store::Get().GetDate(key).value_or(DateTime()).Date()) return;
    Store::Get().SetDate(key, now);
    Store::Get().Save();
    const std::string event =
        GetBandEvent("GoldNumWhileAppOpen", {200, 400, 600, 800, 1000, 1200, 1400, 1600, 1800, 2000},
                     int(PlayerDataManager::GetInstance().GetPlayerData().Gold));
    if (!event.empty()) NativeBridge::SetAdjustEvent(event);
});

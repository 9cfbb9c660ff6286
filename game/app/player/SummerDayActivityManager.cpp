// Remembers a player who was seen in the US.
#include "game/app/player/SummerDayActivityManager.h"

#include "engine/device/Store.h"
#include "game/app/Named.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

ENTER(SummerDayActivityManager, IsUsaPlayer);

SummerDayActivityManager& SummerDayActivityManager::GetInstance() { return Only<SummerDayActivityManager>(); }

bool SummerDayActivityManager::IsUsaPlayer() {
    constexpr const char* key = "KeyIsUSA_SummerDayActivityManager";
    if (const int region = GetInstance().mRegionOverride) return region == 1;
    if (Store::Get().GetInt(key) == 1) return true;
    if (NativeBridge::GetCountry() != "us") return false;
    Store::Get().SetInt(key, 1);
    Store::Get().Save();
    return true;
}

void SummerDayActivityManager::CycleRegionOverride() {
    GetInstance().mRegionOverride = (GetInstance().mRegionOverride + 1) % 3;
}

const char* SummerDayActivityManager::GetRegionOverrideText() {
    static constexpr const char* names[] = {"无效", "美国", "非美国"};
    return names[GetInstance().mRegionOverride];
}

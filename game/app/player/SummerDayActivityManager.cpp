// Whoever has once been seen in the US stays a player from there.
#include "game/app/player/SummerDayActivityManager.h"

#include "engine/device/Store.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

#include <algorithm>
#include <utility>

SummerDayActivityManager& SummerDayActivityManager::GetInstance() { return Only<SummerDayActivityManager>(); }

bool SummerDayActivityManager::IsUsaPlayer() {
    constexpr const char* key = "KeyIsUSA_SummerDayActivityManager";
    if (const int region = GetInstance().mRegionOverride) return region == 1;
    if (Store::Get().GetInt(key) == 1) return true;
    if (NativeBridge::GetCountry() != "us") return false;
    Store::Get().SetInt(key, 1);
    return true;
}

using Twins = std::pair<const char*, const char*>; // what others see, and what players in the US do
static constexpr Twins twins[] = {
    {"GoldLevelNoticeWindow_Other", "GoldLevelNoticeWindow_Us"},
    {"GoldLevelEntryWindow_Other", "GoldLevelEntryWindow_Us"},
    {"GoldLevelReplayWindow_Other", "GoldLevelReplayWindow_Us"},
    {"SummerDayPackWindow", "IndependencePackWindow"},
    {"SummerDayCopyNoticeWindow", "IndependenceCopyNoticeWindow"},
    {"SummerDayCopyEntryWindow", "IndependenceCopyEntryWindow"},
    {"SummerDayCopyWindow", "IndependenceCopyWindow"},
    {"season_summer", "season_independence"},
    {"sun_hat", "star_hat"},
    {"summerDay_Pic", "IndependenceDay_Pic"},
    {"SummerDay", "IndependenceDay"},
};

std::string SummerDayActivityManager::ForPlayer(const std::string& name) {
    const auto twin = std::ranges::find(twins, name, &Twins::first);
    return twin != std::end(twins) && IsUsaPlayer() ? twin->second : name;
}

void SummerDayActivityManager::CycleRegionOverride() {
    GetInstance().mRegionOverride = (GetInstance().mRegionOverride + 1) % 3;
}

const char* SummerDayActivityManager::GetRegionOverrideText() {
    static constexpr const char* names[] = {"无效", "美国", "非美国"};
    return names[GetInstance().mRegionOverride];
}

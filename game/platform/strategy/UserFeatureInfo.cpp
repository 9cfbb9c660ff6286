#include "game/platform/strategy/UserFeatureInfo.h"

#include "engine/device/Store.h"
#include "game/app/GameConfigManager.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/AppOpenCountManager.h"
#include "game/app/player/PlayerDataManager.h"

static constexpr const char* keys[] = {
    "qv_KeySeriesOpenNum_FeatureAndStrategyManager",    "qv_KeyTotalOpenNum_FeatureAndStrategyManager",
    "qv_KeyLogIn_TotalNum_FeatureAndStrategyManager",   "qv_KeyPassLv_Today_FeatureAndStrategyManager",
    "qv_KeyPassLv_TotalNum_FeatureAndStrategyManager",  "qv_KeyTotal_PlayTime_FeatureAndStrategyManager",
    "qv_KeyToday_PlayTime_FeatureAndStrategyManager",   "qv_KeyChaPing_TotalNum_FeatureAndStrategyManager",
    "qv_KeyVideo_TotalNum_FeatureAndStrategyManager",   "qv_KeyPayCount_FeatureAndStrategyManager",
    "qv_KeyGetGold_TotalNum_FeatureAndStrategyManager", "qv_KeyUseGold_TotalNum_FeatureAndStrategyManager",
    "qv_KeySeriesWinNum_FeatureAndStrategyManager",     "qv_KeySeriesFailNum_FeatureAndStrategyManager",
};

int UserFeatureInfo::Get(UserCount count) const { return Store::Get().GetInt(keys[std::size_t(count)]); }
void UserFeatureInfo::Set(UserCount count, int value) { Store::Get().SetInt(keys[std::size_t(count)], value); }

double UserFeatureInfo::GetTotalDays() const {
    return double(DateTime::Now() - AppOpenCountManager::GetInstance().GetFirstRunTime()) / DateTime::Day;
}

int UserFeatureInfo::GetTestAB() const {
    return NativeBridge::Enabled ? GameConfigManager::GetInstance().GetConfigType() : 2;
}

int UserFeatureInfo::GetFlow() const {
    const int wins = Get(UserCount::winStreak), fails = Get(UserCount::failStreak);
    return wins > 0 ? wins * 100 : fails * -100;
}

std::optional<double> UserFeatureInfo::Measure(FeatureType type) const {
    using enum UserCount;
    const auto perDay = [this](UserCount count) { return double(Get(count)) / std::max(1, Get(days)); };
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    switch (type) {
        case FeatureType::none:
        case FeatureType::device_type: break;
        case FeatureType::total_day_num: return GetTotalDays();
        case FeatureType::series_open_num: return Get(daysInARow);
        case FeatureType::total_open_num: return Get(days);
        case FeatureType::logIn_num_on_average: return perDay(logins);
        case FeatureType::passLv_num_on_average: return perDay(wins);
        case FeatureType::play_time_on_average: return perDay(minutes);
        case FeatureType::current_progress: return GetReachedLevel();
        case FeatureType::current_gold_num: return int(player.Gold);
        case FeatureType::chaPing_num_on_average: return perDay(interstitials);
        case FeatureType::video_num_on_average: return perDay(videos);
        case FeatureType::pay_count: return Get(purchases);
        case FeatureType::pay_cash_num: return player.UserTotalCash;
        case FeatureType::get_gold_on_average: return perDay(coinsGot);
        case FeatureType::use_gold_on_average: return perDay(coinsSpent);
        case FeatureType::series_win_num: return Get(winStreak);
        case FeatureType::play_time_today: return Get(minutesToday);
        case FeatureType::series_fail_num: return Get(failStreak);
        case FeatureType::test_a_b: return GetTestAB();
    }
    return {};
}

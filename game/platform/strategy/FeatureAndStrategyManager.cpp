#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include "engine/scene/Template.h"
#include "game/app/GameLog.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/player/SummerDayActivityManager.h"
#include "game/platform/strategy/RemoteTable.h"
#include "game/platform/strategy/StrategyTablesJson.h"

#include <fmt/ranges.h>

#include <algorithm>
#include <set>

COMPONENT(FeatureAndStrategyManager);

static bool Contains(const std::vector<int>& ids, int id) { return std::ranges::find(ids, id) != ids.end(); }

void FeatureAndStrategyManager::OnCreated() {
    sInstance = this;
    CheckNewDay();
}

void FeatureAndStrategyManager::CheckNewDay() {
    const DateTime last = mLastOpenTime;
    if (!BeginsNewDay(mLastOpenTime)) return;
    mSentRules = {};
    mUserInfo.Set(UserCount::minutesToday, 0);
    mUserInfo.Set(UserCount::winsToday, 0);
    const bool isInARow = DateTime::Now() - last <= DateTime::Day;
    mUserInfo.Set(UserCount::daysInARow, isInARow ? mUserInfo.Get(UserCount::daysInARow) + 1 : 1);
    Add(UserCount::days);
    mUserInfo.Set(UserCount::winStreak, 0);
}

Routine FeatureAndStrategyManager::CountMinutes() {
    for (;;) {
        co_await Seconds(60);
        Add(UserCount::minutes);
        Add(UserCount::minutesToday);
    }
}

// --- Rules -----------------------------------------------------------------------------------------------------------

void FeatureAndStrategyManager::LoadTemplates() {
    if (!mFeatureData.empty() && !mStrategiesData.empty())
        return LogInfo("用户行为和策略，模板数据已经初始化：{} {}", mFeatureData.size(), mStrategiesData.size());
    constexpr const char* reader = "FeatureAndStrategyManager";
    const bool isUsa = SummerDayActivityManager::IsUsaPlayer();
    ReadRemoteTable(reader, isUsa ? "us_featureInfo" : "global_featureInfo",
                    "qv_KeyFeatureInfo_FeatureAndStrategyManager", "platform/FeatureInfo.json", mFeatureData);
    ReadRemoteTable(reader, isUsa ? "us_strategiesInfo" : "global_strategiesInfo",
                    "qv_KeyStrategiesInfo_FeatureAndStrategyManager", "platform/StrategiesInfo.json", mStrategiesData);
    CheckFeatureData();
    CheckStrategiesData();
}

void FeatureAndStrategyManager::CheckFeatureData() const {
    LogInfo("行为特征模板，数量：{}", mFeatureData.size());
    std::set<int> ids;
    for (const FeatureMo& feature : mFeatureData)
        if (!ids.insert(feature.id).second) GameLog::LogError("仅在编辑器上输出，mFeatureData id 错误：{}", feature.id);
}

void FeatureAndStrategyManager::CheckStrategiesData() const {
    LogInfo("策略模板，数量：{}", mStrategiesData.size());
    int active = 0;
    std::vector<std::string> events;
    for (const StrategiesMo& rule : mStrategiesData) {
        if (!rule.strategies_id_list.empty()) ++active;
        if (rule.adjust.size() == 6) events.push_back(rule.adjust);
    }
    GameLog::Log("{} rules have strategies, {} have events: {}", active, events.size(), fmt::join(events, ", "));
}

std::vector<int> FeatureAndStrategyManager::FindMatchedFeatures() const {
    std::vector<int> matched;
    for (const FeatureMo& feature : mFeatureData) {
        const auto value = mUserInfo.Measure(FeatureType(feature.featureType));
        if (value && feature.min <= *value && *value < feature.max) matched.push_back(feature.id);
    }
    return matched;
}

void FeatureAndStrategyManager::EvaluateStrategies() {
    const std::vector<int> features = FindMatchedFeatures();
    const auto holds = [&](const std::vector<int>& group) {
        return std::ranges::all_of(group, [&](int id) { return Contains(features, id); });
    };
    mMatchedRules.clear();
    mActiveStrategies.clear();
    for (const StrategiesMo& rule : mStrategiesData) {
        if (!std::ranges::any_of(rule.require, holds)) continue;
        mMatchedRules.push_back(rule.id);
        for (const int strategy : rule.strategies_id_list)
            if (!Contains(mActiveStrategies, strategy)) mActiveStrategies.push_back(strategy);
    }
    SendNewRules();
    UpdateDifficultyId();
}

// Each rule is told once a day.
void FeatureAndStrategyManager::SendNewRules() {
    for (const int id : mMatchedRules) {
        if (mSentRules.Contains(id)) continue;
        mSentRules.Add(id);
        const auto rule = std::ranges::find(mStrategiesData, id, &StrategiesMo::id);
        if (rule != mStrategiesData.end() && !rule->adjust.empty()) NativeBridge::SetAdjustEvent(rule->adjust);
    }
}

bool FeatureAndStrategyManager::IsStrategyActive(int id) const { return Contains(mActiveStrategies, id); }

// --- Difficulty ------------------------------------------------------------------------------------------------------

static bool IsReduced(int id) { return id > 700 && id < 800; }

// A level that was made harder stays so until something else is chosen.
void FeatureAndStrategyManager::UpdateDifficultyId() {
    using enum StrategyId;
    int chosen = mDifficultyId > 800 ? mDifficultyId : 0;
    for (const StrategyId id : {Reduce_Difficulty_1, Reduce_Difficulty_2, Reduce_Difficulty_3, Increase_Difficulty_1,
                                Increase_Difficulty_2, Increase_Difficulty_3})
        if (IsStrategyActive(int(id))) chosen = int(id); // the last one counts
    mDifficultyId = chosen;
}

int FeatureAndStrategyManager::GetDifficultyId() const {
    return IsReduced(mDifficultyId) && mDifficultyInterval > 0 ? 0 : mDifficultyId;
}

// After an eased level the next ones are as hard as ever, until the player has won or failed a few times.
void FeatureAndStrategyManager::StartDifficultyInterval() {
    if (!IsReduced(mDifficultyId) || mDifficultyInterval > 0) return;
    const int level = GetReachedLevel();
    SetDifficultyInterval(level < 500 ? 2 : level < 1000 ? 3 : 4);
    GameLog::Log("仅在编辑器上输出，降难间隔：{}", GetDifficultyInterval());
}

// --- What the player does --------------------------------------------------------------------------------------------

void FeatureAndStrategyManager::AddPassLevel() {
    Add(UserCount::wins);
    Add(UserCount::winsToday);
}

void FeatureAndStrategyManager::AddWin() {
    Add(UserCount::winStreak);
    mUserInfo.Set(UserCount::failStreak, 0);
    SetDifficultyInterval(0);
}

void FeatureAndStrategyManager::AddFail() {
    mUserInfo.Set(UserCount::winStreak, 0);
    Add(UserCount::failStreak);
    SetDifficultyInterval(mDifficultyInterval - 1);
}

std::string FeatureAndStrategyManager::GetDebugText() const {
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    std::string text = "仅在编辑器上输出，\r\n";
    const auto add = [&](const char* label, const auto& value, const char* unit = "") {
        text += fmt::format("{}{}{}\r\n", label, value, unit);
    };
    using enum UserCount;
    add("上一次开启 app 的时间：", mLastOpenTime.Get().ToString());
    add("连续开启次数：", mUserInfo.Get(daysInARow));
    add("累计开启次数：", mUserInfo.Get(days));
    add("登录总数：", mUserInfo.Get(logins));
    add("通关次数：", mUserInfo.Get(wins));
    add("今日通关次数：", mUserInfo.Get(winsToday));
    add("游戏时长总计：", mUserInfo.Get(minutes), "分钟");
    add("今日游戏时长：", mUserInfo.Get(minutesToday), "分钟");
    add("插屏总数：", mUserInfo.Get(interstitials));
    add("看视频总数：", mUserInfo.Get(videos));
    add("付费次数：", mUserInfo.Get(purchases));
    add("付费总金额：", player.UserTotalCash);
    add("获取金币总数：", mUserInfo.Get(coinsGot));
    add("使用金币总数：", mUserInfo.Get(coinsSpent));
    add("连胜次数：", mUserInfo.Get(winStreak));
    add("连败次数：", mUserInfo.Get(failStreak));
    add("A B Test：", mUserInfo.GetTestAB());
    add("当前关卡：", GetReachedLevel());
    add("心流：", mUserInfo.GetFlow());
    return text + "\r\n";
}

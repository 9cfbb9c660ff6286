// Watches how somebody plays, and by tables of rules switches on what suits them: an easier level after many failed
// ones, fewer adverts for newcomers.
//
//     if (FeatureAndStrategyManager::IsActive(StrategyId::no_ads_double)) …
//
// At a level's start: evaluate, read the difficulty, then start the interval. In another order no level is ever eased.
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Routine.h"
#include "game/app/Stored.h"
#include "game/app/levels/StrategyId.h"
#include "game/platform/strategy/StrategyTables.h"
#include "game/platform/strategy/UserFeatureInfo.h"

class FeatureAndStrategyManager : public Component {
public:
    static FeatureAndStrategyManager* GetInstance() { return sInstance; }
    static bool IsActive(StrategyId id) { return sInstance && sInstance->IsStrategyActive(int(id)); }

    // When the map opens
    void LoadTemplates();
    void CheckNewDay();
    void EvaluateStrategies();

    bool IsStrategyActive(int id) const;
    int GetDifficultyId() const; // a StrategyId; one that eases reads as 0 while the interval lasts
    void StartDifficultyInterval();
    int GetDifficultyInterval() const { return mDifficultyInterval; }

    // What the player does
    void AddPassLevel();
    void AddInterstitialCount() { Add(UserCount::interstitials); }
    void AddVideoCount() { Add(UserCount::videos); }
    void AddPayCount() { Add(UserCount::purchases); }
    void AddGoldGot(int coins) { Add(UserCount::coinsGot, coins); }
    void AddGoldUsed(int coins) { Add(UserCount::coinsSpent, coins); }
    void AddWin(); // each ends the streak of the other
    void AddFail();

    // For the context of purchases
    int GetTotalOpenCount() const { return mUserInfo.Get(UserCount::days); }
    int GetTotalDays() const { return int(mUserInfo.GetTotalDays()); }
    int GetTodayPlayMinutes() const { return mUserInfo.Get(UserCount::minutesToday); }
    int GetTodayPassLevelCount() const { return mUserInfo.Get(UserCount::winsToday); }
    int GetPayCount() const { return mUserInfo.Get(UserCount::purchases); }

    // For developers
    std::string GetDebugText() const;
    std::vector<int> FindMatchedFeatures() const;
    const std::vector<int>& GetMatchedRules() const { return mMatchedRules; }
    const std::vector<int>& GetActiveStrategies() const { return mActiveStrategies; }
    const std::vector<FeatureMo>& GetFeatureData() const { return mFeatureData; }
    const std::vector<StrategiesMo>& GetStrategiesData() const { return mStrategiesData; }

private:
    void OnCreated() override;
    void OnShown() override { CountMinutes(); }
    Routine CountMinutes();

    void Add(UserCount count, int more = 1) { mUserInfo.Set(count, mUserInfo.Get(count) + more); }
    void SetDifficultyInterval(int levels) { mDifficultyInterval = std::max(levels, 0); }
    void CheckFeatureData() const;
    void CheckStrategiesData() const;
    void UpdateDifficultyId();
    void SendNewRules();

    static inline Ref<FeatureAndStrategyManager> sInstance;

    UserFeatureInfo mUserInfo;
    std::vector<FeatureMo> mFeatureData;
    std::vector<StrategiesMo> mStrategiesData;
    std::vector<int> mMatchedRules, mActiveStrategies;

    // Those that began to hold today
    Stored<stored::Numbers> mSentRules{"qv_KeyMessageHasSend_FeatureAndStrategyManager"};
    Stored<int> mDifficultyId{"qv_KeyDifficultyID_FeatureAndStrategyManager"};
    Stored<int> mDifficultyInterval{"qv_KeyDifficultyInterval_FeatureAndStrategyManager"};
    Stored<DateTime> mLastOpenTime{"qv_KeyLastOpenTime_FeatureAndStrategyManager"};
};

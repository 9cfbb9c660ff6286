// A month with the game, and what its tables make of it.
#include "game/platform/strategy/FeatureAndStrategyManager.h"

#include "game/platform/counters/Counters.h"
#include "tests/app/AppTest.h"
#include "tests/platform/RecordingPlugin.h"

#include <algorithm>

namespace {

class FeatureAndStrategyManagerTest : public AppTest {
protected:
    // The start of a level, as the board does it.
    int StartLevel() {
        Start(); // nothing is forgotten when the player closes the game after each level
        manager->LoadTemplates();
        manager->EvaluateStrategies();
        const int difficulty = manager->GetDifficultyId();
        manager->StartDifficultyInterval();
        return difficulty;
    }
    int Fail() {
        const int difficulty = StartLevel();
        manager->AddFail();
        return difficulty;
    }
    int Win() {
        const int difficulty = StartLevel();
        ProgressManager& progress = ProgressManager::GetInstance();
        progress.SetStars(progress.mCurrentLevel, 1);
        manager->AddWin();
        manager->AddPassLevel();
        return difficulty;
    }
    void OpenMap() {
        if (!manager) Start();
        manager->LoadTemplates();
        manager->CheckNewDay();
        manager->EvaluateStrategies();
    }

    void Start() {
        if (manager) manager->GetObject().Destroy();
        manager = &world.GetRoot().AddChild("strategies").Add<FeatureAndStrategyManager>();
    }

    FeatureAndStrategyManager* manager = nullptr;
};

} // namespace

TEST_F(FeatureAndStrategyManagerTest, FollowsAPlayerThroughAMonth) {
    using enum StrategyId;
    const auto isActive = FeatureAndStrategyManager::IsActive;
    for (int day = 1; day <= 30; ++day) {
        if (day == 20) Wait(86400); // a day without the game
        OpenMap();
        EXPECT_EQ(isActive(no_ads_double), day <= 3) << "day " << day;
        EXPECT_EQ(isActive(live_30_minute), (day >= 3 && day < 20) || day >= 22) << "day " << day;
        EXPECT_FALSE(isActive(no_ads_reward)) << "the daily gifts are gone on day " << day;
        for (int level = 0; level < 4; ++level) EXPECT_EQ(Win(), 0) << "day " << day;
        Wait(86400);
    }
    EXPECT_FALSE(isActive(thief)) << "past level 100, but he would get away";
    EXPECT_EQ(manager->GetTotalOpenCount(), 30);
}

TEST_F(FeatureAndStrategyManagerTest, WhoWinsManyLevelsADaySeesTheMapFirstAndMeetsTheThief) {
    const auto isActive = FeatureAndStrategyManager::IsActive;
    for (int day = 1; day <= 8; ++day) {
        OpenMap();
        EXPECT_EQ(isActive(StrategyId::thief), day > 5) << "day " << day;
        EXPECT_FALSE(isActive(StrategyId::auto_next_level)) << "day " << day;
        for (int level = 0; level < 22; ++level) Win();
        Wait(86400);
    }
    OpenMap();
    Run(15 * 60);
    StartLevel();
    EXPECT_TRUE(isActive(StrategyId::auto_next_level));
}

TEST_F(FeatureAndStrategyManagerTest, EasesOneLevelAndThenWaits) {
    OpenMap();
    std::vector<int> difficulties;
    for (int level = 0; level < 9; ++level) difficulties.push_back(Fail());
    EXPECT_EQ(difficulties, (std::vector{0, 0, 0, 701, 0, 702, 0, 702, 0}));
    EXPECT_TRUE(FeatureAndStrategyManager::IsActive(StrategyId::showGiftPackWhileFail));
    Win();
    EXPECT_EQ(StartLevel(), 0);
}

TEST_F(FeatureAndStrategyManagerTest, HarderLevelsStayUntilTooManyAreFailed) {
    Reach(51);
    OpenMap();
    for (int level = 0; level < 8; ++level) EXPECT_EQ(Win(), 0);
    EXPECT_EQ(Fail(), 801);
    EXPECT_EQ(Fail(), 801);
    EXPECT_EQ(Fail(), 801);
    EXPECT_EQ(Fail(), 701);
    Win();
    EXPECT_EQ(StartLevel(), 0);
}

TEST_F(FeatureAndStrategyManagerTest, TellsTheStatisticsOfEachBandOnce) {
    RecordingPlugin plugin;
    const auto take = [&] {
        std::vector<std::string> calls = plugin.TakeCalls();
        std::erase_if(calls, [](const std::string& call) { return !call.starts_with("SetAdjustEvent "); });
        for (std::string& call : calls) call.erase(0, 15);
        return calls;
    };
    using Events = std::vector<std::string>;
    StartCounters();
    Wait(5 * 86400); // the sixth day
    player.Gold = 1000;
    player.Gold = 850;
    EXPECT_EQ(take(), (Events{"GoldGetInSevenDay_900", "GoldGetAtDay_5_To_7_900", "GoldPayInSevenDay_100",
                              "GoldPayAtDay_5_To_7_100"}));
    for (const float price : {4.99f, 9.99f, 0.99f}) CountPurchase(price);
    EXPECT_EQ(take(), (Events{"CashNumInSevenDay_first", "CashNumInSevenDay_10", "TotalCashNumManager_10"}));
    Wait(3 * 86400); // another week
    CountPurchase(0.99f);
    player.Gold = 700;
    CountInterstitial();
    EXPECT_EQ(take(), (Events{"CashNumInSevenDay_first", "GoldPayInSevenDay_100", "ChaPingNumManager_0"}));

    for (int video = 0; video < 5; ++video) CountVideo("facebook");
    CountVideo("admob");
    EXPECT_EQ(take(), (Events{"VideoStatistics_Immediately_Manager_facebook_5",
                              "VideoStatistics_Immediately_Manager_facebook_5"}));
}

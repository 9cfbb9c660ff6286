// Nothing of the player's gets lost, and lives come back as they should.
#include "game/app/levels/CurrentLevel.h"
#include "game/app/native/NativeBridge.h"
#include "tests/app/AppTest.h"

#include <string>
#include <vector>

namespace {

class PlayerDataManagerTest : public AppTest {
protected:
    std::vector<std::string> TakePatches() { return std::exchange(patches, {}); }

    std::vector<std::string> patches;
    const Handler<void(const std::string&)> server{onRecordChanged, [this](auto& patch) { patches.push_back(patch); }};
};

using Patches = std::vector<std::string>;

} // namespace

TEST_F(PlayerDataManagerTest, KeepsEverythingOverARestart) {
    EXPECT_EQ(player.Gold, 100);
    EXPECT_EQ(player.RateTipLevel, 33);
    player.Gold = 250;
    player.FerrisWheelNum = 0;
    player.CollectStarNum = 7;
    players.SetPlayerData(player);
    players.AddInfiniteLifeHours(2);
    player.Gold = 1; // not saved
    LoadManagers();
    EXPECT_EQ(player.Gold, 250);
    EXPECT_EQ(player.FerrisWheelNum, 0);
    EXPECT_EQ(player.CollectStarNum, 7);
    EXPECT_EQ(players.GetInfiniteLifeEndTime(), noon.AddSeconds(7200));
}

// Whoever brings the game up to date keeps all he owns.
TEST_F(PlayerDataManagerTest, ReadsWhatEarlierVersionsHaveStored) {
    Store& store = Store::Get();
    const char* const counts[] = {"pimMap_KeyGold",
                                  "pimMap_KeyLive",
                                  "pimMap_KeyHammerNum",
                                  "pimMap_KeyCrossRocketNum",
                                  "pimMap_KeyFerrisWheelNum",
                                  "pimMap_KeyRandomPosBall",
                                  "pimMap_KeyRandomPosRocket",
                                  "pimMap_KeyRandomPosBomb",
                                  "pimMap_KeyCollectStarNum",
                                  "pimMap_KeyRemoveAds",
                                  "pimMap_KeyHasBuyFirstPackInShop",
                                  "pimMap_KeyHasGetProgressPrize"};
    for (int i = 0; i < int(std::size(counts)); ++i) store.SetInt(counts[i], 11 + i);
    store.SetString("pimMap_KeyLiveInfiniteTime", "2026-01-02 12:00:00");
    store.SetString("pimMap_KeyGameProgress", "3,2,");
    store.SetString("pimMap_KeyLevelScore_ProgressManager", "700,600,");
    LoadManagers();
    const std::vector<int> read = {player.Gold,
                                   player.Live,
                                   player.HammerNum,
                                   player.CrossRocketNum,
                                   player.FerrisWheelNum,
                                   player.RandomPosBall,
                                   player.RandomPosRocket,
                                   player.RandomPosBomb,
                                   player.CollectStarNum,
                                   player.RemoveAds,
                                   player.HasBuyFirstPackInShop,
                                   player.ProgressPrizeLevel};
    EXPECT_EQ(read, (std::vector{11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22}));
    EXPECT_EQ(players.GetInfiniteLifeEndTime(), noon.AddDays(1));
    EXPECT_EQ(ProgressManager::GetInstance().GetTotalStars(), 5);
    EXPECT_EQ(ProgressManager::GetInstance().GetLevel(1)->mScore, 600);
}

TEST_F(PlayerDataManagerTest, ReadsDamagedValuesAsDefaults) {
    Store::Get().SetString("pimMap_KeyGold", "many");
    Store::Get().SetString("pimMap_KeyLiveInfiniteTime", "tomorrow");
    LoadManagers();
    EXPECT_EQ(player.Gold, 100);
    EXPECT_FALSE(players.HasInfiniteLives());
}

TEST_F(PlayerDataManagerTest, GivesBackALifeEveryQuarterOfAnHour) {
    struct Case {
        int lives, seconds, livesThen, clockMoved;
    };
    for (const Case& c : {Case{4, 900, 4, 0},
                          {4, 901, 5, 900},
                          {3, 1850, 5, 1800},
                          {0, 100000, 5, 99900},
                          {5, 5000, 5, 0},
                          {9, 5000, 9, 0},
                          {0, -5000, 0, 0}}) {
        SCOPED_TRACE(c.seconds);
        const DateTime begin = DateTime::Now();
        players.BuyLives(0, c.lives - player.Live); // starts the clock
        Wait(c.seconds);
        players.RegenerateLives();
        EXPECT_EQ(player.Live, c.livesThen);
        EXPECT_EQ(players.GetLiveRestoreTime() - begin, c.clockMoved);
    }
}

TEST_F(PlayerDataManagerTest, StartsTheClockWithTheFirstLifeThatIsUsed) {
    Wait(3000);
    players.UseLife();
    Wait(600);
    players.UseLife();
    EXPECT_EQ(player.Live, 3);
    EXPECT_EQ(players.GetLiveRestoreTime(), noon.AddSeconds(3000));
    players.AddInfiniteLifeHours(1);
    players.UseLife();
    EXPECT_EQ(player.Live, 5); // filled, and not used
}

TEST_F(PlayerDataManagerTest, TakesALifeForALevelThatWasLeftByClosingTheGame) {
    int resets = 0;
    const Handler streak(onLevelLost, [&] { ++resets; });
    players.SetPlayerInGame(true);
    LoadManagers();
    EXPECT_EQ(player.Live, 4);
    LoadManagers();
    EXPECT_EQ(player.Live, 4);
    players.AddInfiniteLifeHours(1);
    players.SetPlayerInGame(true);
    LoadManagers();
    EXPECT_EQ(player.Live, 5);
    EXPECT_EQ(resets, 2);
}

TEST_F(PlayerDataManagerTest, ExtendsUnlimitedLivesAndGivesNoneForATurnedClock) {
    players.AddInfiniteLifeHours(0); // a pack without any
    Wait(-3600);
    LoadManagers();
    EXPECT_FALSE(players.HasInfiniteLives());
    players.AddInfiniteLifeHours(1);
    Wait(1800);
    players.AddInfiniteLifeHours(2);
    EXPECT_EQ(players.GetInfiniteLifeEndTime() - DateTime::Now(), 9000);
    Wait(-3600);
    EXPECT_FALSE(players.HasInfiniteLives());
    Wait(3600);
    players.AddInfiniteLifeHours(876000); // bought twice as "for ever"
    Wait(-3600);
    players.AddInfiniteLifeHours(1);
    EXPECT_GT(players.GetInfiniteLifeEndTime().ToParts().year, 2100);
    players.AddInfiniteLifeHours(876000);
    EXPECT_TRUE(DateTime::Parse(players.GetInfiniteLifeEndTime().ToString()));
}

TEST_F(PlayerDataManagerTest, CarriesOverHowLongLivesAreUnlimitedAndNotUntilWhen) {
    constexpr int tenYears = 10 * 365 * 86400;
    Wait(tenYears);
    players.AddInfiniteLifeHours(2);
    Wait(-tenYears);
    players.AddInfiniteLifeHours(2);
    EXPECT_EQ(players.GetInfiniteLifeEndTime() - DateTime::Now(), 4 * 3600);
}

TEST_F(PlayerDataManagerTest, BuysLivesBeyondTheUsualFive) {
    player.Live = 4;
    players.BuyLives(500, 5);
    EXPECT_EQ(player.Live, 9);
    EXPECT_EQ(player.Gold, 0);
}

TEST_F(PlayerDataManagerTest, SendsOnlyWhatChanges) {
    int earned = 0, spent = 0;
    const Handler counting(onCoinsChanged, [&](int change) { (change > 0 ? earned : spent) += std::abs(change); });
    player.Gold = 100;
    player.HammerNum = 1;
    EXPECT_EQ(TakePatches(), Patches{});
    player.Gold += 50;
    player.Gold -= 120;
    player.HammerNum = 2;
    player.BombNum = 3;
    EXPECT_EQ(TakePatches(), (Patches{R"({"GoldCount":150})", R"({"GoldCount":30})", R"({"GameProp1":2})"}));
    EXPECT_EQ(earned, 50);
    EXPECT_EQ(spent, 120);
}

TEST_F(PlayerDataManagerTest, CountsWhoPaidAsFreeOfAdverts) {
    player.UserTotalCash = 1.49f;
    EXPECT_EQ(player.RemoveAds, 0);
    player.UserTotalCash = 1.5f;
    EXPECT_EQ(player.RemoveAds, 1);
}

TEST_F(PlayerDataManagerTest, TakesTheBetterOfEachValueFromTheServer) {
    int earned = 0;
    const Handler counting(onCoinsChanged, [&](int change) { earned += change; });
    ProgressManager::GetInstance().SetStars(6, 2);
    TakePatches();
    players.MergeCloudData({.gold = 900,
                            .randomRocket = 0,
                            .randomBomb = 1,
                            .randomBall = 1,
                            .hammer = 8,
                            .crossRocket = 1,
                            .ferrisWheel = 1,
                            .hasRate = 0,
                            .removeAds = 0,
                            .collectedStars = 12,
                            .level = 3});
    EXPECT_EQ(player.Gold, 900);
    EXPECT_EQ(player.RandomPosRocket, 1);
    EXPECT_EQ(player.HammerNum, 8);
    EXPECT_EQ(earned, 0);
    EXPECT_EQ(TakePatches(), (Patches{R"({"RandomProp1":1})", R"({"UserProgress":7,"StarNumber":12,"StarCount":2})"}));

    players.MergeCloudInfiniteLifeTime("2026-01-03 00:00:00");
    EXPECT_TRUE(players.HasInfiniteLives());
    players.MergeCloudInfiniteLifeTime("");
    EXPECT_EQ(TakePatches(), Patches{R"({"LifeTime":"2026-01-03 00:00:00"})"});
}

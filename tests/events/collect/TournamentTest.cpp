// Two periods of a tournament, with answers that come late, damaged files, and a restart between.
#include "game/events/collect/tournament/Tournament.h"

#include "engine/base/File.h"
#include "engine/host/Host.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/RandomNameManager.h"
#include "tests/app/AppTest.h"

#include <nlohmann/json.hpp>

struct TournamentTest : AppTest {
    TournamentTest() : AppTest({{"socialUser", {{"id", "123"}, {"name", "Ann"}}}}) {
        Reach(60);
        SetTime("2026-01-05 10:00:30"); // a Monday
        RandomNameManager::GetInstance().Init();
        stars.Init();
    }

    static std::string Id(int number) { return fmt::format("{:032}", number); }
    void Answer(const std::vector<RankField>& rows) {
        TournamentRanking::AllowRequests();
        stars.GetRanking().RequestRanking();
        stars.GetRanking().MergeServerRanking(rows);
    }

    StarTournament& stars = *FindEvent<StarTournament>("StarCollectActivityManager");
};

TEST_F(TournamentTest, PaysThePlaceOnceAndBeginsAgain) {
    EXPECT_EQ(stars.GetRemainingSeconds(), 2279 * 60); // until Tuesday night
    stars.Add(20);
    Answer({{Id(1), "", 50}, {"77", "Ann", 10}, {Id(2), "", 5}});
    EXPECT_EQ(stars.GetRanking().GetOwnRank(), 1);
    EXPECT_FALSE(stars.GetRanking().GetEntries()[0].randomName.empty());
    EXPECT_LE(stars.GetRanking().GetEntries()[0].shownScore, 23); // he climbs slowly

    SetTime("2026-01-07 09:00:00");
    stars.Init(); // the next start
    EXPECT_EQ(stars.GetRanking().GetOwnRank(), 1);
    const int coins = player.Gold;
    EXPECT_EQ(stars.ClaimPrizes().Coins, 250);
    EXPECT_TRUE(stars.ClaimPrizes().IsEmpty());
    EXPECT_EQ(player.Gold, coins + 250);
    EXPECT_EQ(stars.GetProgress(), 0);
    EXPECT_EQ(Store::Get().GetString("qv_KeyReceiveDataTime_StarRankingDataManager", "none"), "");

    stars.GetRanking().MergeServerRanking({{Id(1), "", 50}}); // an answer to the old question
    EXPECT_TRUE(stars.GetRanking().GetEntries().empty());
    EXPECT_GT(stars.GetRemainingSeconds(), 86400);
}

TEST_F(TournamentTest, TheLastOfManyStaysTheLast) {
    stars.Add(1);
    std::vector<RankField> rows;
    for (int i = 0; i < 2000; ++i) rows.push_back({Id(i), "a name of thirty-two letters here", 50});
    Answer(rows);
    SetTime("2026-01-07 09:00:00");
    stars.Init(); // the next start
    EXPECT_EQ(stars.GetRanking().GetOwnRank(), 2000);
    std::filesystem::remove(Host::GetInstance().GetDataFolder() / "qv_RankingFileName_StarRankingDataManager");
    stars.Init();
    EXPECT_TRUE(stars.ClaimPrizes().IsEmpty()) << "alone he would be the first";
}

TEST_F(TournamentTest, WhoDrawsLevelWithThePlayerStaysBehindHim) {
    stars.Add(20);
    for (const int rival : {19, 20}) Answer({{Id(1), "", rival}}); // which doesn't name him
    EXPECT_EQ(stars.GetRanking().GetOwnRank(), 0);
}

TEST_F(TournamentTest, NobodyCompetesWithHimself) {
    const std::string device = NativeBridge::GetUniqueId();
    stars.Add(5);
    const std::vector<RankField> rows = {{device, "", 9}, {"123", "Ann", 8}, {"77", "Bob", 2}};
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    GameInterfaceManager::GetInstance().RefreshFacebookInfo();
    Answer(rows);
    EXPECT_EQ(stars.GetRanking().GetEntries().size(), 2u);
    EXPECT_EQ(stars.GetRanking().GetOwnRank(), 0);
    EXPECT_EQ(stars.GetRanking().GetEntries()[0].userName, "Ann");
    NativeBridge::FacebookLogOut();
    Answer(rows);
    EXPECT_EQ(stars.GetRanking().GetEntries().size(), 2u);
    EXPECT_EQ(stars.GetRanking().GetOwnRank(), 0);
}

TEST_F(TournamentTest, ADamagedFileCountsAsNone) {
    for (const std::string& bytes :
         {std::string("\xff\xff\xff\x7f"), std::string("\x05\0\0\0\x20\0ab", 8), std::string()}) {
        WriteFile(Host::GetInstance().GetDataFolder() / "qv_RankingFileName_StarRankingDataManager", bytes);
        stars.GetRanking().Load();
        EXPECT_TRUE(stars.GetRanking().GetEntries().empty());
    }
}

TEST_F(TournamentTest, BellsCountWhenTheirLevelIsWon) {
    BellTournament& bells = *FindEvent<BellTournament>("CollectActivityManager");
    bells.GetRow().unlockLevel = 0;
    SetTime("2021-07-05 10:00:00");
    bells.Init();
    LevelInfo level;
    level.mIndex = 60;
    CurrentLevel::mLevelInfo = &level;
    for (const bool isWon : {false, true}) {
        bells.ResetLevelCollect();
        for (int i = 0; i < 120; ++i) bells.AddLevelCollect(1, 0, 0);
        if (isWon) bells.AddLevelWin();
        EXPECT_EQ(bells.GetProgress(), isWon ? 120 : 0);
    }
    EXPECT_EQ(bells.ClaimPrizes().Coins, 25);
    CurrentLevel::mLevelInfo = nullptr;
}

// Two periods of a tournament, with answers that come late, damaged files, and a restart between.
#include "game/events/collect/tournament/Tournament.h"

#include "engine/File.h"
#include "engine/Host.h"
#include "game/board/GamePlay.h"
#include "tests/app/AppTest.h"

#include <unistd.h>

struct TournamentTest : AppTest {
    TournamentTest() {
        Host::GetInstance().SetDataFolder(folder);
        ProgressManager::GetInstance().mCurrentLevel = 60;
        SetTime("2026-01-05 10:00:30"); // a Monday
        Tell("RandomNameManager.Init");
        stars.Init();
    }
    ~TournamentTest() override {
        std::filesystem::remove_all(folder);
        Host::GetInstance().SetDataFolder(std::filesystem::temp_directory_path());
    }

    static void SetTime(const char* time) { DateTime::SetNow(*DateTime::Parse(time)); }
    static std::string Id(int number) { return fmt::format("{:032}", number); }
    void Answer(const std::vector<RankField>& rows) {
        TournamentRanking::AllowRequests();
        stars.GetRanking().RequestRanking();
        stars.GetRanking().MergeServerRanking(rows, 0);
    }

    const std::filesystem::path folder = testing::TempDir() + "tournament" + std::to_string(getpid());
    Tournament& stars = *FindEvent<Tournament>("StarCollectActivityManager");
};

TEST_F(TournamentTest, PaysThePlaceOnceAndBeginsAgain) {
    EXPECT_EQ(stars.GetRemainingSeconds(), 2279 * 60); // until Tuesday night
    Tell("StarCollectActivityManager.AddStars", 20);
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

    stars.GetRanking().MergeServerRanking({{Id(1), "", 50}}, 0); // an answer to the old question
    EXPECT_TRUE(stars.GetRanking().GetEntries().empty());
    EXPECT_GT(stars.GetRemainingSeconds(), 86400);
}

TEST_F(TournamentTest, ADamagedFileCountsAsNone) {
    for (const std::string& bytes :
         {std::string("\xff\xff\xff\x7f"), std::string("\x05\0\0\0\x20\0ab", 8), std::string()}) {
        WriteFile(folder / "qv_RankingFileName_StarRankingDataManager", bytes);
        stars.GetRanking().Load();
        EXPECT_TRUE(stars.GetRanking().GetEntries().empty());
    }
}

TEST_F(TournamentTest, BellsCountWhenTheirLevelIsWon) {
    Tournament& bells = *FindEvent<Tournament>("CollectActivityManager");
    bells.GetRow().unlockLevel = 0;
    SetTime("2021-07-05 10:00:00");
    bells.Init();
    LevelInfo level;
    level.mIndex = 60;
    GamePlay::mLevelInfo = &level;
    for (const bool isWon : {false, true}) {
        Tell("CollectActivityManager.ResetLevelCollect");
        for (int i = 0; i < 120; ++i) Tell("CollectActivityManager.AddLevelCollect", CollectItemType::bell, 1, 0, 0);
        if (isWon) Tell("CollectActivityManager.SaveLevelProgress");
        EXPECT_EQ(bells.GetProgress(), isWon ? 120 : 0);
    }
    EXPECT_EQ(bells.ClaimPrizes().Coins, 25);
    GamePlay::mLevelInfo = nullptr;
    bells.GetRow().unlockLevel = std::numeric_limits<int>::max();
}

// What a player owns, between his phones, his accounts and a server that fails in every way.
#include "engine/base/Random.h"
#include "engine/host/Host.h"
#include "game/app/Only.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/native/NativeBridge.h"
#include "game/events/collect/tournament/Tournament.h"
#include "game/map/ranking/LevelRankingDataManager.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/RandomNameManager.h"
#include "game/platform/local/LocalServer.h"
#include "game/shop/PurchaseGrant.h"
#include "tests/app/AppTest.h"

#include <nlohmann/json.hpp>

#include <array>

namespace {

class PhonesTest : public AppTest {
protected:
    PhonesTest() : AppTest({{"socialUser", {{"id", "123"}, {"name", "Ann"}}}}) {}

    static std::array<CloudCount*, 3> GetCounts() {
        PlayerData& own = PlayerDataManager::GetInstance().GetPlayerData();
        return {&own.Gold, &own.HammerNum, &own.RandomPosBomb};
    }

    // Puts the one phone aside and takes the other, or the same again.
    void Take(int phone) {
        phones[std::size_t(taken)] = Store::Get().GetAll();
        taken = phone;
        ForgetManagers();
        Store::Get().OpenInMemory();
        for (const auto& [key, value] : phones[std::size_t(phone)]) {
            if (const int* number = std::get_if<int>(&value)) Store::Get().SetInt(key, *number);
            else if (const float* fraction = std::get_if<float>(&value)) Store::Get().SetFloat(key, *fraction);
            else Store::Get().SetString(key, std::get<std::string>(value));
        }
        LoadManagers();
        if (Store::Get().GetInt("LocalPlugin_IsLoggedIn") == 0) {
            Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
            CloudData::GetInstance().ReadUser();
        } else CloudData::GetInstance().CatchUp();
    }

    void LogIn(const std::string& id, LocalServer::Trouble trouble = {}) {
        Store::Get().SetString(LocalPlugin::UserKey, id + "|Ann");
        NativeBridge::FacebookLogin();
        RunIntoTrouble(trouble);
    }
    static void SetCoins(int coins) {
        PlayerDataManager::GetInstance().GetPlayerData().Gold = coins;
        PlayerDataManager::GetInstance().Save();
    }
    static int GetCoins() { return PlayerDataManager::GetInstance().GetPlayerData().Gold; }
    int GetSavedCoins(const std::string& id) const { return server.data["players"][id]["GoldCount"]; }

    void EarnOrSpend() {
        const std::size_t which = std::size_t(random.Range(0, int(owned.size())));
        const int change = std::max(-owned[which], random.Range(-50, 55));
        owned[which] += change;
        *GetCounts()[which] += change;
        PlayerDataManager::GetInstance().Save();
    }

    // The server says what it has, and then this goes wrong with the change itself.
    void RunIntoTrouble(LocalServer::Trouble trouble) {
        server.trouble = LocalServer::Trouble::none;
        Run(0.03f);
        server.trouble = trouble;
        Run(1);
    }

    void Check(const std::string& when) {
        for (std::size_t i = 0; i < owned.size(); ++i) ASSERT_EQ(*GetCounts()[i], owned[i]) << when;
    }
    void CheckServer() {
        for (std::size_t i = 0; i < owned.size(); ++i)
            EXPECT_EQ(server.data["players"]["123"][GetCounts()[i]->GetField()], owned[i]);
    }

    void SetClockAhead(std::int64_t seconds) { // of the server's, which goes right
        Wait(seconds - std::exchange(server.phoneAhead, seconds));
    }
    static constexpr std::int64_t tenYears = 10 * 365 * 86400;

    Random random{7};
    LocalServer server;
    std::array<Store::Values, 2> phones;
    int taken = 0;
    std::array<int, 3> owned{100, 1, 1}; // what a new player has
};

} // namespace

// 5000 coins are saved, and twice 100 are spent; then the game ends, and starts again.
TEST_F(PhonesTest, WhatWasSpentStaysSpent) {
    using enum LocalServer::Trouble;
    struct Case {
        LocalServer::Trouble trouble;
        int saved, then; // what the server has by the next start, and what the player has after it
    };
    for (const Case& c : {Case{silence, 5000, 4800}, // nothing arrived
                          {loss, 4900, 4800},        // the first did
                          {late, 4900, 4800},
                          {cut, 4900, 4800},
                          {refusal, 5000, 4800},
                          {page, 5000, 4800},
                          {none, 4800, 4800},
                          {none, 300, 300},         // the rest was spent on another phone
                          {loss, 5650, 5550},       // and here 750 were bought there meanwhile,
                          {silence, 5750, 5650}}) { // which hides whether the first 100 have arrived
        SCOPED_TRACE(fmt::format("{} {}", int(c.trouble), c.saved));
        server.trouble = none;
        server.data = nlohmann::json::object();
        Store::Get().OpenInMemory();
        Take(0);
        LogIn("123");
        SetCoins(5000);
        Run(1);
        SetCoins(4900);
        RunIntoTrouble(c.trouble);
        SetCoins(4800);
        Run(1);
        server.trouble = none;
        server.data["players"]["123"]["GoldCount"] = c.saved;
        Take(0);
        Run(2);
        EXPECT_EQ(GetCoins(), c.then);
        EXPECT_EQ(GetSavedCoins("123"), c.then);
    }
}

// He wins or spends something, puts the phone aside at any moment, and goes on with the other one.
TEST_F(PhonesTest, APhoneThatIsTakenUpAgainHasNeitherLostNorDoubledAnything) {
    LogIn("123");
    int coins = 5000;
    SetCoins(coins);
    Run(1);
    for (int turn = 0; turn < 200; ++turn) {
        const int here = random.Range(-50, 50), there = random.Range(-50, 50), ticks = random.Range(0, 8);
        SetCoins(coins + here);
        for (int i = 0; i < ticks; ++i) world.Tick();
        Wait(60);
        server.data["players"]["123"]["GoldCount"] = GetSavedCoins("123") + there;
        Host::GetInstance().onResume();
        Run(1);
        coins += here + there;
        ASSERT_EQ(GetCoins(), coins) << here << " here, " << ticks << " ticks, and " << there << " there";
        ASSERT_EQ(GetSavedCoins("123"), coins);
    }
}

// He has played in a tunnel, and the first question after it comes too early.
TEST_F(PhonesTest, APhoneThatIsTakenUpAgainDoesNotWaitAsLongAsBefore) {
    LogIn("123");
    server.trouble = LocalServer::Trouble::refusal;
    SetCoins(150);
    Run(700);
    Host::GetInstance().onResume();
    Run(1);
    server.trouble = LocalServer::Trouble::none;
    Run(6);
    EXPECT_EQ(GetSavedCoins("123"), 150);
}

// The game is open on a tablet, too.
TEST_F(PhonesTest, WhatWasBoughtMeanwhileStaysOnBothPhones) {
    LogIn("123");
    SetCoins(5000);
    Run(1);
    nlohmann::json& saved = server.data["players"]["123"]; // with the other phone
    saved["GoldCount"] = 5750;
    saved["StarNumber"] = 9;
    saved["LifeTime"] = DateTime::Now().AddSeconds(3 * 3600).ToString();
    players.AddInfiniteLifeHours(2);
    players.AddCollectedStars(3);
    SetCoins(5005);
    Run(1);
    EXPECT_EQ(GetCoins(), 5755);
    EXPECT_EQ(saved["GoldCount"], 5755);
    EXPECT_EQ(player.CollectStarNum, 12);
    EXPECT_EQ(saved["StarNumber"], 12);
    EXPECT_NEAR(players.GetInfiniteLifeEndTime() - DateTime::Now(), 5 * 3600, 61);
    EXPECT_EQ(saved["LifeTime"], players.GetInfiniteLifeEndTime().ToString());
}

TEST_F(PhonesTest, WhatWasBoughtWhileTheServerWasSlowToAnswerStays) {
    LogIn("123");
    server.trouble = LocalServer::Trouble::late;
    SetCoins(5000);
    Run(1);
    server.data["players"]["123"]["GoldCount"] = 850;
    server.trouble = LocalServer::Trouble::none;
    Run(25);
    EXPECT_EQ(GetCoins(), 5750);
    EXPECT_EQ(GetSavedCoins("123"), 5750);
}

// He has put the phone aside over his stars, or the server is asked just then.
TEST_F(PhonesTest, TheMapStillShowsTheWayFromAWonLevel) {
    LogIn("123");
    ProgressManager::GetInstance().SetStars(20, 3);
    CurrentLevel::mMapFromLevel = 20;
    CurrentLevel::mMapToLevel = 21;
    CloudData::GetInstance().CatchUp();
    Run(1);
    EXPECT_EQ(CurrentLevel::mMapFromLevel, 20);
    server.data["players"]["123"]["UserProgress"] = 30;
    CloudData::GetInstance().CatchUp();
    Run(1);
    EXPECT_EQ(CurrentLevel::mMapFromLevel, 30);
}

// On a new phone, before its owner logs in; and what the store confirms when he has played on with another one.
TEST_F(PhonesTest, WhatWasBoughtBeforeTheAccountIsReadIsAddedToIt) {
    static constexpr CommodityPack pack{.CommodityId = 2, .HammerNum = 1, .Coins = 750};
    const Handler shop(findPack, [](int) { return SoldPack{&pack}; });
    const auto buy = [] { GameInterfaceManager::GetInstance().Receive("BuyCoinsOk_CallBack", "2"); };
    LogIn("123");
    SetCoins(5000);
    Run(1);

    Store::Get().OpenInMemory();
    Take(0);
    NativeBridge::FacebookLogOut();
    buy();
    LogIn("123");
    EXPECT_EQ(GetCoins(), 5750);
    EXPECT_EQ(GetSavedCoins("123"), 5750);

    server.data["players"]["123"]["GoldCount"] = 6000;
    Take(0);
    buy();
    Run(1);
    EXPECT_EQ(GetCoins(), 6750);
    Take(0);
    Run(1);
    EXPECT_EQ(GetCoins(), 6750);
}

// Whoever logs out, spends and logs in again doesn't get it back, and one who changes the account takes all along once.
TEST_F(PhonesTest, LoggingInAgainAndAgainMakesNobodyRich) {
    LogIn("1");
    SetCoins(3000);
    Run(1);
    for (int time = 0; time < 3; ++time) {
        NativeBridge::FacebookLogOut();
        SetCoins(GetCoins() - 100);
        LogIn("1");
    }
    EXPECT_EQ(GetCoins(), 2700);
    for (const char* id : {"2", "1", "2", "1"}) {
        LogIn(id);
        EXPECT_EQ(GetCoins(), 2700);
        EXPECT_EQ(GetSavedCoins(id), 2700);
    }
}

// It has more of everything, so nothing has to be sent when its player logs in.
TEST_F(PhonesTest, WhatAnotherAccountSpendsElsewhereStaysSpent) {
    LogIn("1");
    players.AddInfiniteLifeHours(2);
    SetCoins(5000);
    Run(1);
    Store::Get().OpenInMemory();
    Take(0);
    LogIn("2");
    LogIn("1");
    EXPECT_EQ(GetCoins(), 5000);
    server.data["players"]["1"]["GoldCount"] = 4000;
    Take(0);
    Run(1);
    EXPECT_EQ(GetCoins(), 4000);
}

// He logs in to his second account by mistake. Meanwhile another phone spends or buys something in the first.
TEST_F(PhonesTest, WhoGoesBackToHisAccountHasWonNothingByIt) {
    for (const auto trouble : {LocalServer::Trouble::loss, LocalServer::Trouble::silence})
        for (const int meanwhile : {-1000, 750}) {
            SCOPED_TRACE(fmt::format("{}, {}", int(trouble), meanwhile));
            server.data = nlohmann::json::object();
            Store::Get().OpenInMemory();
            Take(0);
            LogIn("1");
            SetCoins(5000);
            Run(1);
            server.data["players"]["2"] = server.data["players"]["1"];
            server.data["players"]["2"]["GoldCount"] = 3000;
            LogIn("2", trouble);
            EXPECT_EQ(GetCoins(), 5000);
            server.data["players"]["1"]["GoldCount"] = 5000 + meanwhile;
            LogIn("1");
            EXPECT_EQ(GetCoins(), 5000 + meanwhile);
        }
}

// A phone that is given away, and one whose owner has two accounts.
TEST_F(PhonesTest, AnAccountHearsOnlyFromWhoIsLoggedIn) {
    LogIn("1");
    SetCoins(3000);
    Run(1);
    SetCoins(2900);
    RunIntoTrouble(LocalServer::Trouble::loss); // nobody hears that it has arrived
    NativeBridge::FacebookLogOut();
    server.trouble = LocalServer::Trouble::none;
    SetCoins(10);
    Run(100);
    EXPECT_EQ(GetSavedCoins("1"), 2900);
    Store::Get().Delete(LocalPlugin::UserKey);
    GameInterfaceManager::GetInstance().Receive("UserLogInSuccess", "false");
    SetCoins(20);
    Run(1);
    EXPECT_EQ(GetSavedCoins("1"), 2900);

    LogIn("2");
    Run(100);
    EXPECT_EQ(GetSavedCoins("2"), 20);
    EXPECT_EQ(GetSavedCoins("1"), 2900);
}

TEST_F(PhonesTest, WhatWasWonWhileTheSocialNetworkWasSilentIsSent) {
    LogIn("1");
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 0);
    ForgetManagers();
    LoadManagers();
    CloudData::GetInstance().CatchUp();
    SetCoins(700);
    Run(1);
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    Run(70);
    EXPECT_EQ(GetCoins(), 700);
    EXPECT_EQ(GetSavedCoins("1"), 700);

    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 0); // again, in the middle of the game
    SetCoins(900);
    Run(1);
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    PlayerDataManager::GetInstance().GetPlayerData().HammerNum += 1;
    Run(1);
    EXPECT_EQ(GetSavedCoins("1"), 900);
}

TEST_F(PhonesTest, LivesFromAWrongClockStayAsLongAsTheyWere) {
    LogIn("1");
    SetClockAhead(tenYears);
    PlayerDataManager::GetInstance().AddInfiniteLifeHours(2);
    Run(1);
    SetClockAhead(0);
    server.trouble = LocalServer::Trouble::silence;
    PlayerDataManager::GetInstance().AddInfiniteLifeHours(2);
    Run(1);
    server.trouble = LocalServer::Trouble::none;
    Take(0);
    Run(2);
    EXPECT_NEAR(PlayerDataManager::GetInstance().GetInfiniteLifeEndTime() - DateTime::Now(), 4 * 3600, 10);
}

// He corrects it in the middle of the game, or plays on with it.
TEST_F(PhonesTest, LivesFromAWrongClockLastNoLongerOnTheOtherPhone) {
    const auto getLeft = [] { return PlayerDataManager::GetInstance().GetInfiniteLifeEndTime() - DateTime::Now(); };
    for (const std::int64_t ahead : {tenYears, -tenYears, std::int64_t{2 * 86400}})
        for (const bool isWrongAtStart : {false, true}) {
            SCOPED_TRACE(fmt::format("{} seconds ahead, {}", ahead, isWrongAtStart ? "from the start" : "later"));
            server.data = nlohmann::json::object();
            phones = {};
            Store::Get().OpenInMemory();
            Take(0);
            if (isWrongAtStart) SetClockAhead(ahead);
            LogIn("123");
            SetClockAhead(ahead);
            PlayerDataManager::GetInstance().AddInfiniteLifeHours(2);
            Run(1);
            SetClockAhead(0);
            Take(1);
            Run(1);
            EXPECT_NEAR(getLeft(), 2 * 3600, 10);
            Take(0);
            Run(1);
            EXPECT_NEAR(getLeft(), 2 * 3600, 20);
            SetClockAhead(ahead); // once more, and with lives from the other phone
            Take(0);
            Run(1);
            EXPECT_NEAR(getLeft(), 2 * 3600, 20);
            SetClockAhead(0);
            Take(0);
        }
}

// Whoever plays on with an account leaves no second row behind.
TEST_F(PhonesTest, StarsMoveToTheAccount) {
    Reach(60);
    StarTournament& stars = *FindEvent<StarTournament>("StarCollectActivityManager");
    stars.TryOpen();
    stars.Add(7);
    LogIn("1");
    stars.Add(2);
    Run(1);
    const nlohmann::json& rows = server.data["tournaments"]["collectstar"].front()["scores"];
    EXPECT_EQ(rows.size(), 1u);
    EXPECT_EQ(rows["1"]["score"], 9);
}

TEST_F(PhonesTest, NobodyIsNamelessBecauseHisLettersCantBeShown) {
    RandomNameManager::GetInstance().Init();
    const RandomNameManager& names = RandomNameManager::GetInstance();
    const std::string page(1000, 'A');
    for (const char* name : {"สมชาย", "محمد علي", "🦊", "A\nB", page.c_str()})
        EXPECT_EQ(names.GetShownName(name, "77"), names.GetNickname("77")) << name;
    for (const char* name : {"", "Zoë 🦊", "Nguyễn"}) EXPECT_EQ(names.GetShownName(name, "77"), name);

    Store::Get().SetString(LocalPlugin::UserKey, "77|สมชาย"); // nor is the player himself
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    const RankField rival{"1", "Ann", 5};
    onFriendsRanked(RankList{{rival}, 1});
    EXPECT_EQ(LevelRankingDataManager::GetInstance().GetOwnEntry()->userName, names.GetNickname("77"));
    TournamentRanking& stars = FindEvent<StarTournament>("StarCollectActivityManager")->GetRanking();
    TournamentRanking::AllowRequests();
    stars.RequestRanking();
    stars.MergeServerRanking({rival});
    EXPECT_EQ(stars.GetOwnEntry()->userName, names.GetNickname("77"));
}

// He always has exactly what he earned and didn't spend, and in the end so has the server.
TEST_F(PhonesTest, OnePhoneAndAServerThatFailsInEveryWay) {
    for (int session = 0; session < 200; ++session) {
        Take(0);
        for (int step = 0; step < 12; ++step) {
            server.trouble = LocalServer::Trouble(random.Range(0, 7));
            if (random.Range(0, 3) > 0) EarnOrSpend();
            Run(random.Range(0, 4) > 0 ? 0.02f : random.Range(0.1f, 70.0f));
            Check(fmt::format("session {}, step {}", session, step));
        }
        Wait(random.Range(600, 40000));
    }
    server.trouble = LocalServer::Trouble::none;
    Take(0);
    Run(5);
    Check("at the end");
    CheckServer();
}

// He buys, wins and spends on one, and a minute later on the other; or within seconds, which can cut any request off.
// Then an answer that was lost may hide what is behind a change, and he gets the better of both.
TEST_F(PhonesTest, TwoPhonesInTurns) {
    for (const float pause : {60.0f, 0.2f}) {
        for (const int phone : {0, 1}) {
            Take(phone);
            Run(2);
        }
        for (std::size_t i = 0; i < owned.size(); ++i) *GetCounts()[i] = owned[i] = 5000;
        Run(2);
        for (int turn = 0; turn < 300; ++turn) {
            Take(1 - taken);
            if (pause > 1) {
                Run(1);
                Check(fmt::format("turn {}", turn));
            }
            for (int step = 0; step < 3; ++step) {
                server.trouble = LocalServer::Trouble(random.Range(0, 3) == 0 ? random.Range(0, 7) : 0);
                EarnOrSpend();
                Run(random.Range(0.02f, 3.0f));
            }
            server.trouble = LocalServer::Trouble::none;
            Run(pause);
        }
        Take(1 - taken);
        Run(2);
        Take(1 - taken);
        Run(2);
        for (std::size_t i = 0; i < owned.size(); ++i) {
            EXPECT_GE(*GetCounts()[i], owned[i]);
            EXPECT_LE(*GetCounts()[i], owned[i] + 200);
            owned[i] = *GetCounts()[i];
        }
        CheckServer();
        Take(1 - taken);
        Run(2);
        Check("on the other phone");
    }
}

TEST_F(PhonesTest, TwoPhonesThatReachTheServerBeforeTheOtherPlays) {
    for (const int phone : {0, 1}) {
        Take(phone);
        Run(2);
    }
    for (int session = 0; session < 100; ++session) {
        Take(random.Range(0, 2));
        Run(2);
        Check(fmt::format("session {} begins", session));
        for (int step = 0; step < 8; ++step) {
            server.trouble = LocalServer::Trouble(random.Range(0, 7));
            EarnOrSpend();
            Run(random.Range(0.02f, 3.0f));
        }
        server.trouble = LocalServer::Trouble::none;
        Take(taken); // the next start brings it up to date
        Run(2);
        Check(fmt::format("session {} ends", session));
        CheckServer();
        Wait(random.Range(600, 40000));
    }
}

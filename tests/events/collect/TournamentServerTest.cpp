// Two players of a tournament and the game server: two periods, answers that are broken or come too late, and a start
// of the game after each of them.
#include "game/events/collect/tournament/Tournament.h"

#include "engine/host/Host.h"
#include "game/platform/CloudData.h"
#include "game/platform/RandomNameManager.h"
#include "tests/app/AppTest.h"
#include "tests/engine/LoopbackServer.h"

#include <atomic>
#include <mutex>

static const std::string ranking =
    R"({"code":0,"data":{"list":[{"fbid":"77","fbname":null,"score":50},{"fbid":"78","fbname":"Ann","score":"3"}]}})";

struct TournamentServerTest : AppTest {
    TournamentServerTest() {
        CloudData::GetInstance().SetAddress(server.address);
        Reach(60);
        SetTime("2026-01-05 10:00:30");
        RandomNameManager::GetInstance().Init();
        stars.Init();
    }
    ~TournamentServerTest() override { CloudData::GetInstance().SetAddress(""); }

    std::string Answer(const std::string& request) {
        if (request.find("pullActiveRank") == std::string::npos) return LoopbackServer::Ok(R"({"code":0})");
        const std::lock_guard lock(mutex);
        ++asked;
        return nextAnswer.empty() ? LoopbackServer::Ok(ranking) : std::exchange(nextAnswer, "");
    }
    // Comes to the map, asks, and waits until the answer has been read.
    void Visit(const std::string& answer = "") {
        {
            const std::lock_guard lock(mutex);
            nextAnswer = answer;
        }
        const int before = asked;
        TournamentRanking::AllowRequests();
        stars.GetRanking().RequestRanking();
        for (int ms = 0; ms < 5000 && asked == before; ++ms) Pass();
        for (int ms = 0; ms < 50; ++ms) Pass();
    }
    void Pass() {
        world.Tick();
        usleep(1000);
    }

    std::string Describe() const {
        std::string rows;
        for (const RankingEntry& entry : stars.GetRanking().GetEntries())
            rows += fmt::format("{} {} {}, ", entry.userId.substr(0, 2), entry.userName, entry.score);
        return rows + std::to_string(stars.GetRanking().GetOwnRank());
    }

    std::mutex mutex;
    std::string nextAnswer; // instead of the right one, once
    std::atomic<int> asked = 0;
    LoopbackServer server{[this](const std::string& request) { return Answer(request); }};
    StarTournament& stars = *FindEvent<StarTournament>("StarCollectActivityManager");
};

TEST_F(TournamentServerTest, TheListOutlivesBadAnswersAndRestarts) {
    for (const char* next : {"2026-01-07 09:00:00", "2026-01-09 09:00:00"}) {
        stars.Add(20);
        Visit();
        const std::string list = Describe();
        EXPECT_TRUE(list.starts_with("77 ") && list.ends_with("78 Ann 3, 1")) << list;
        for (const char* answer : {"HTTP/1.1 200 OK\r\nContent-Length: 900\r\n\r\n{\"code\":0,\"da",
                                   "HTTP/1.1 500 Oh\r\n\r\n", "HTTP/1.1 200 OK\r\n\r\n{\"code\":0,\"data\":[]}"}) {
            Visit(answer);
            EXPECT_EQ(Describe(), list) << answer;
            stars.Init(); // the next start
            EXPECT_EQ(Describe(), list) << answer;
        }
        SetTime(next);
        stars.Init();
        EXPECT_FALSE(stars.ClaimPrizes().IsEmpty()) << next;
        stars.Init();
        EXPECT_TRUE(stars.ClaimPrizes().IsEmpty()) << next;
        EXPECT_EQ(Describe(), std::to_string(TournamentRanking::NoRank));
    }
}

TEST_F(TournamentServerTest, WhoHasNoConnectionAtTheEndGetsHisPrizeLaterThatDay) {
    for (const bool isLate : {false, true}) {
        stars.Add(20);
        SetTime(isLate ? "2026-01-09 09:00:00" : "2026-01-07 09:00:00");
        Visit("HTTP/1.1 500 Oh\r\n\r\n");
        if (isLate) SetTime("2026-01-10 09:00:00");
        stars.CheckExpiry(); // the window was closed
        Visit();
        EXPECT_EQ(stars.ClaimPrizes().IsEmpty(), isLate);
    }
}

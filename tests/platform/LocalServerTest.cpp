// The rivals and friends of who plays on a desktop, and the file that phones share.
#include "game/platform/local/LocalServer.h"

#include "engine/base/File.h"
#include "game/platform/RandomNameManager.h"
#include "game/platform/TournamentDays.h"
#include "game/platform/local/LocalPlayers.h"

#include <gtest/gtest.h>

#include <set>

using nlohmann::json;

namespace {

class LocalServerTest : public testing::Test {
protected:
    LocalServerTest() {
        DateTime::SetNow(DateTime::From({2026, 1, 5, 8})); // a Monday
        RandomNameManager::GetInstance().Init();
    }
    ~LocalServerTest() override { DateTime::SetNow(DateTime::From({2026, 1, 1, 12})); }

    static json Ask(LocalServer& server, const std::string& operation, Http::Form form) {
        form.insert(form.end(), {{"devicesid", "phone"}, {"activeType", "collectstar"}});
        return json::parse(server.Answer(operation, form));
    }
    static std::string GetRankId() {
        const DateTime::Parts day = DateTime::Now().ToParts();
        return std::to_string(day.year * 1000000 + day.month * 10000 + day.day * 100);
    }

    struct Results {
        int wins = 0, prizes = 0;
    };
    // Always as many stars a day, and none before the evening.
    Results Play(int daily, int tournaments) {
        Results results;
        for (; tournaments > 0; --tournaments) {
            const std::string id = GetRankId();
            const DateTime last = GetLastTournamentDay(DateTime::Now());
            for (int stars = daily; DateTime::Now() <= last.AddDays(1); stars += daily) {
                DateTime::SetNow(DateTime::Now().Date().AddSeconds(20 * 3600));
                Ask(server, "ActiveRankID.uploadUserInfo", {{"rankId", id}, {"progress", std::to_string(stars)}});
                DateTime::SetNow(DateTime::Now().Date().AddDays(1).AddSeconds(8 * 3600));
            }
            const json ranking = Ask(server, "ActiveRankID.pullActiveRank", {{"rankId", id}});
            results.wins += ranking["data"]["rank"] == 0;
            results.prizes += ranking["data"]["rank"] < 10;
        }
        return results;
    }

    LocalServer server;
};

} // namespace

TEST_F(LocalServerTest, TryingIsNeitherVainNorAlwaysEnough) {
    for (const int daily : {12, 30}) {
        server.data = json::object();
        const int wins = Play(daily, 50).wins;
        EXPECT_GE(wins, 5) << daily;
        EXPECT_LE(wins, 15) << daily;
    }
    server.data = json::object();
    EXPECT_EQ(Play(1, 50).prizes, 0);
}

TEST_F(LocalServerTest, RivalsGoOnUntilTheEndAndNoFurther) {
    const auto count = [](const char* time) {
        DateTime::SetNow(*DateTime::Parse(time));
        int stars = 0;
        for (const RankField& rival : LocalPlayers::ListRivals(2026010500, 10)) stars += rival.score;
        return stars;
    };
    const int begin = count("2026-01-05 07:00:00"), evening = count("2026-01-05 22:00:00"),
              end = count("2026-01-06 23:59:00");
    EXPECT_LT(begin, evening);
    EXPECT_LT(evening, end);
    EXPECT_EQ(count("2026-02-01 12:00:00"), end);
}

TEST_F(LocalServerTest, FriendsAreAroundThePlayerAndHaveNamesOfTheirOwn) {
    std::set<std::string> names;
    int ahead = 0;
    const std::vector<RankField> friends = LocalPlayers::ListFriends(DateTime::Now(), 11);
    for (const RankField& person : friends) {
        names.insert(person.fbname);
        ahead += person.score > 11;
    }
    EXPECT_EQ(names.size(), friends.size()) << "nicknames follow from the ids";
    EXPECT_GT(ahead, 5);
    EXPECT_LT(ahead, 28);
}

TEST_F(LocalServerTest, ADamagedTournamentHoldsUpNoOther) {
    server.data = {{"tournaments", {{"collectstar", {{"2026010500", json::object()}}}}}};
    EXPECT_EQ(Ask(server, "ActiveRankID.pullActiveRank", {{"rankId", "2026010500"}})["code"], 1);
    EXPECT_EQ(Ask(server, "ActiveRankID.pullActiveRank", {{"rankId", "2026010700"}})["code"], 0);
}

TEST_F(LocalServerTest, PhonesShareAFileThatMayBeDamaged) {
    const std::filesystem::path file = testing::TempDir() + "server" + std::to_string(getpid()) + "/players.json";
    WriteFile(file, "{\"players\":");
    server.SetFile(file);
    LocalServer other(file);
    const std::string record = R"({"GoldCount":5})";
    EXPECT_EQ(Ask(server, "User.getUserInfo", {{"fbid", "1"}})["data"], json::array());
    EXPECT_EQ(Ask(server, "User.updateUserInfo", {{"fbid", "1"}, {"data", record}})["code"], 1) << "a part of nothing";
    EXPECT_EQ(Ask(server, "User.firstUpdateUserInfo", {{"fbid", "1"}, {"data", record}})["code"], 0);
    EXPECT_EQ(Ask(other, "User.getUserInfo", {{"fbid", "1"}})["data"]["GoldCount"], 5);
    std::filesystem::remove_all(file.parent_path());
}

// The game and its server: two phones of one player, and a server on a bad day.
#include "game/platform/CloudData.h"

#include "engine/base/Strings.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/AccountDeletionManager.h"
#include "game/platform/CloudSave.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/local/LocalServer.h"
#include "tests/app/AppTest.h"
#include "tests/engine/LoopbackServer.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include <filesystem>
#include <mutex>

using nlohmann::json;

namespace {

// The game's own server, reached by real requests.
class GameServer {
public:
    GameServer() : server([this](const std::string& request) { return Answer(request); }) {}

    LocalServer book;
    json& players = book.data["players"] = json::object();
    std::string nextAnswer;         // instead of the right one, once
    std::vector<std::string> asked; // the operations, and what was sent with them
    std::mutex mutex;
    LoopbackServer server;

private:
    static std::string Decode(std::string_view text) {
        std::string plain;
        for (std::size_t i = 0; i < text.size(); ++i) {
            const bool isCode = text[i] == '%';
            plain += isCode ? char(std::stoi(std::string(text.substr(i + 1, 2)), nullptr, 16)) : text[i];
            i += isCode ? 2 : 0;
        }
        return plain;
    }

    std::string Answer(const std::string& request) {
        const std::lock_guard lock(mutex);
        const std::size_t name = request.find("Server_") + 7;
        const std::string operation = request.substr(name, request.find_first_of("& ", name) - name);
        Http::Form form;
        const std::string body = LoopbackServer::GetBody(request);
        for (const std::string_view field : Split(body, '&')) {
            const std::size_t equals = field.find('=');
            form.emplace_back(field.substr(0, equals), Decode(field.substr(equals + 1)));
        }
        asked.push_back(operation + " " + Decode(body));
        const std::string right = book.Answer(operation, form);
        return nextAnswer.empty() ? LoopbackServer::Ok(right) : std::exchange(nextAnswer, "");
    }
};

class CloudDataTest : public AppTest {
protected:
    CloudDataTest() : AppTest({{"deviceId", "phone-1"}, {"socialUser", {{"id", "123"}, {"name", "\"Ann\""}}}}) {
        CloudData::GetInstance().SetAddress(cloud.server.address);
        Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
        GameInterfaceManager::GetInstance().RefreshFacebookInfo();
    }
    ~CloudDataTest() override { CloudData::GetInstance().SetAddress(""); }

    // Until the server has been asked so often, and all of its answers have come.
    void WaitFor(std::size_t requests) {
        const auto count = [this] {
            const std::lock_guard lock(cloud.mutex);
            return cloud.asked.size();
        };
        for (int ms = 0; ms < 5000 && count() < requests; ++ms) Pass();
        for (std::size_t before = 0, ms = 0; ms < 50; before = count(), ms = before == count() ? ms + 1 : 0) Pass();
    }
    void SetCoins(int coins) {
        player.Gold = coins;
        players.Save();
    }
    // The server answers in real time, however busy the machine is. Meanwhile the player's clock stands, or an answer
    // would seem to come late.
    void Pass() {
        const DateTime now = DateTime::Now();
        world.Tick();
        DateTime::SetNow(now);
        usleep(1000);
    }

    GameServer cloud;
};

} // namespace

TEST_F(CloudDataTest, TwoPhonesEndWithTheBetterOfEverything) {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / fmt::format("cloud-{}", getpid());
    const auto take = [&](const char* phone) { // and begin to play on it
        Store::Get().Commit();
        Store::Get().Open(folder / phone);
        Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
        LoadManagers();
    };
    const auto logIn = [&](const char* phone, bool isAnswered) {
        take(phone);
        if (!isAnswered) cloud.nextAnswer = "HTTP/1.1 200 OK\r\nContent-Length: 900\r\n\r\n{\"code\":0,\"da";
        const std::size_t before = cloud.asked.size();
        CloudData::GetInstance().ReadUser();
        WaitFor(before + 1);
    };
    for (const bool isFirstLost : {false, true}) {
        std::filesystem::remove_all(folder);
        cloud.players = json::object();
        take("one");
        player.Gold.Restore(500);
        player.HammerNum.Restore(2);
        ProgressManager::GetInstance().SetStars(0, 3);
        ProgressManager::GetInstance().SetStars(1, 1);
        players.Save();
        take("two");
        player.Gold.Restore(50);
        player.HammerNum.Restore(9);
        ProgressManager::GetInstance().SetStars(1, 2);
        ProgressManager::GetInstance().SetScore(1, 777);
        ProgressManager::GetInstance().SetStars(6, 1);
        players.Save();

        logIn("two", !isFirstLost);
        logIn("one", true);
        logIn("two", true);
        for (const char* phone : {"one", "two"}) {
            logIn(phone, true);
            EXPECT_EQ(player.Gold, 500) << phone;
            EXPECT_EQ(player.HammerNum, 9);
            const ProgressManager& progress = ProgressManager::GetInstance();
            EXPECT_EQ(progress.GetTotalStars(), 3 + 2 + 1);
            EXPECT_EQ(progress.mCurrentLevel, 7);
            EXPECT_EQ(ProgressManager::GetInstance().GetLevel(1)->mScore, 777);
        }
    }
    EXPECT_EQ(cloud.players["123"]["FbName"], "\"Ann\"");
    Store::Get().OpenInMemory();
    std::filesystem::remove_all(folder);
}

// The same player, first on one phone and then on the other.
TEST_F(CloudDataTest, WhoGoesOnWithAnotherPhoneFindsAllAsHeLeftIt) {
    const std::filesystem::path folder = std::filesystem::temp_directory_path() / fmt::format("phones-{}", getpid());
    const auto start = [&](const char* phone) {
        Store::Get().Commit();
        Store::Get().Open(folder / phone);
        const bool isNew = Store::Get().GetInt("LocalPlugin_IsLoggedIn") == 0;
        Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
        LoadManagers();
        const std::size_t before = cloud.asked.size();
        isNew ? CloudData::GetInstance().ReadUser() : CloudData::GetInstance().CatchUp();
        WaitFor(before + 1);
    };
    start("one");
    start("two");
    start("one");
    SetCoins(5000);
    ProgressManager::GetInstance().SetStars(28, 3);
    player.CollectStarNum = 20;
    ProgressManager::GetInstance().UploadLevelResult(28);
    NativeBridge::UploadProgress(29, 20, 3);
    WaitFor(0);
    SetCoins(1200);
    WaitFor(0);
    start("two");
    EXPECT_EQ(player.Gold, 1200);
    EXPECT_EQ(player.CollectStarNum, 20);
    EXPECT_EQ(player.ProgressPrizeLevel, 28) << "the next chest is still to come";
    EXPECT_EQ(ProgressManager::GetInstance().GetLevel(28)->mStars, 3);
    player.CollectStarNum = 0;
    SetCoins(1100);
    WaitFor(0);

    for (int change = 0; change < 2; ++change) { // there is no connection
        const std::size_t before = cloud.asked.size();
        cloud.nextAnswer = "\n";
        SetCoins(1500 + change);
        WaitFor(before + 1);
    }
    start("two");
    EXPECT_EQ(player.Gold, 1501);
    EXPECT_EQ(player.CollectStarNum, 0);
    start("one");
    EXPECT_EQ(player.Gold, 1501);
    Store::Get().OpenInMemory();
    std::filesystem::remove_all(folder);
}

TEST_F(CloudDataTest, AFaultyAnswerNeitherReplacesTheSavedRecordNorChangesThePlayer) {
    cloud.players["123"] = {{"GoldCount", 9000}};
    const std::string whole = R"({"code":0,"data":{"GoldCount":9999,"RandomProp1":1}})";
    for (const std::string& answer :
         {LoopbackServer::Ok("<html>maintenance"), LoopbackServer::Ok(whole),
          LoopbackServer::Ok(R"({"code":5,"data":[]})"), LoopbackServer::Ok("[1,2]"), LoopbackServer::Ok(""),
          std::string("HTTP/1.1 500 Oops\r\n\r\n"), std::string("\n")}) {
        cloud.nextAnswer = answer;
        const std::size_t before = cloud.asked.size();
        CloudData::GetInstance().ReadUser();
        CloudData::GetInstance().ReadRank();
        WaitFor(before + 2);
        EXPECT_EQ(player.Gold, 100) << answer;
        EXPECT_EQ(cloud.players["123"]["GoldCount"], 9000);
    }
    CloudSave::RefreshProgress("900|1|1|1|1|1|1|1|1|5|x|0|2030-01-01 00:00:00|");
    EXPECT_EQ(player.Gold, 100);
    EXPECT_EQ(ProgressManager::GetInstance().mCurrentLevel, 0);
}

TEST_F(CloudDataTest, ATournamentKeepsItsGroupUntilItIsReset) {
    CloudData& client = CloudData::GetInstance();
    client.UploadActivityData(42, 430, RankBoardKind::star);
    WaitFor(1);
    EXPECT_EQ(cloud.asked.back(), "ActiveRankID.uploadUserInfo fbid=123&devicesid=phone-1&ostype=android&"
                                  "activeType=collectstar&expiry=2026-01-16 12:00:00&FbName=\"Ann\"&progress=42&"
                                  "rankId=2026010102&project=3");
    Wait(86400);
    client.PullActivityData(1200, RankBoardKind::star);
    WaitFor(2);
    EXPECT_NE(cloud.asked.back().find("rankId=2026010102&"), std::string::npos);
    client.ResetActivityRank(RankBoardKind::star);
    client.PullActivityData(1200, RankBoardKind::star);
    WaitFor(3);
    EXPECT_NE(cloud.asked.back().find("rankId=2026010205&"), std::string::npos);
}

TEST_F(CloudDataTest, ADeletionThatFailsCanBeTriedAgain) {
    AccountDeletionManager& deletion = AccountDeletionManager::GetInstance();
    for (const char* refusal : {R"({"code":3,"data":[]})", R"({"code":0,"data":{"status":false}})"}) {
        cloud.nextAnswer = LoopbackServer::Ok(refusal);
        const std::size_t before = cloud.asked.size();
        CloudData::GetInstance().DeleteUserData("123");
        WaitFor(before + 1);
        EXPECT_EQ(deletion.GetUserId(), "123") << refusal;
    }
    CloudData::GetInstance().DeleteUserData("123");
    WaitFor(3);
    EXPECT_EQ(deletion.GetUserId(), "");
}

TEST_F(CloudDataTest, ADeletedAccountStaysDeleted) {
    CloudData::GetInstance().ReadUser();
    WaitFor(2);
    EXPECT_EQ(cloud.players["123"]["GoldCount"], 100);
    CloudData::GetInstance().DeleteUserData("123");
    SetCoins(200);
    WaitFor(3);
    EXPECT_EQ(cloud.players["123"], nullptr);
}

TEST_F(CloudDataTest, ANewPhoneTakesTheSavedRecordEvenIfItsFirstAnswerIsCutOff) {
    CloudSave::AddUser();
    WaitFor(1);
    cloud.players["123"]["GoldCount"] = 9000;
    Store::Get().OpenInMemory();
    Store::Get().SetInt("LocalPlugin_IsLoggedIn", 1);
    cloud.nextAnswer = "HTTP/1.1 200 OK\r\nContent-Length: 900\r\n\r\n{\"code\":0,\"da";
    CloudData::GetInstance().ReadUser();
    SetCoins(110);
    WaitFor(2);
    SetCoins(120);
    WaitFor(2);
    EXPECT_EQ(cloud.players["123"]["GoldCount"], 9000);
    WaitFor(3);
    EXPECT_EQ(player.Gold, 9000);
    SetCoins(8900);
    WaitFor(4);
    EXPECT_EQ(cloud.players["123"]["GoldCount"], 8900);
}

TEST_F(CloudDataTest, ANewPlayerIsRegisteredWithAllThatChangedMeanwhile) {
    cloud.nextAnswer = "\n"; // cut off
    CloudData::GetInstance().ReadUser();
    SetCoins(150);
    WaitFor(1);
    EXPECT_EQ(cloud.players["123"], nullptr);
    SetCoins(170);
    WaitFor(3);
    EXPECT_EQ(cloud.players["123"]["GoldCount"], 170);
    EXPECT_TRUE(CloudSave::Join({{"code", 0}, {"data", cloud.players["123"]}}, "123", false));
}

TEST(CloudData, OnlyThisMachineMayAnswerWithoutProof) {
    CloudData data;
    for (const auto& [address, isUsed] : {std::pair("https://example.com", true),
                                          {"http://127.0.0.1:80", true},
                                          {"http://localhost", true},
                                          {"http://localhost/game", true},
                                          {"http://example.com", false},
                                          {"http://localhost.example.com", false},
                                          {"http://localhost:80@example.com", false}}) {
        data.SetAddress(address);
        EXPECT_EQ(data.HasServer(), isUsed) << address;
    }
}

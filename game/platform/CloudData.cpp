// What is sent, and what each answer leads to.
#include "game/platform/CloudData.h"

#include "engine/Assets.h"
#include "engine/DateTime.h"
#include "engine/Log.h"
#include "engine/Store.h"
#include "game/app/InitDataManager.h"
#include "game/app/Named.h"
#include "game/app/Only.h"
#include "game/platform/CloudSave.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/NativeBridge.h"

#include <nlohmann/json.hpp>

#include <algorithm>

using nlohmann::json;

ENTER(CloudData, UpdateUser);
ENTER(CloudData, ReadUser);
ENTER(CloudData, ReadRank);
ENTER(CloudData, DeleteUserData);

// How the server's copy stands to the player who is logged in; kept over restarts.
enum class CopyState { waiting, joined, deleted };
static constexpr const char* copyStateKey = "FirstAddUserState";

static CopyState GetCopyState() { return CopyState(Store::Get().GetInt(copyStateKey)); }
static void SetCopyState(CopyState state) {
    Store::Get().SetInt(copyStateKey, int(state));
    Store::Get().Save();
}

CloudData& CloudData::GetInstance() { return Only<CloudData>(); }

CloudData::CloudData() {
    const json settings = json::parse(Assets::Read("platform/GameServer.json").value_or(""), nullptr, false);
    if (settings.is_object()) SetAddress(settings.value("address", ""));
    else LogError("platform/GameServer.json is damaged, so there is no game server");
}

// What the player owns mustn't travel in the open.
void CloudData::SetAddress(std::string address) {
    const bool isSafe = address.starts_with("https://") || address.starts_with("http://127.0.0.1") ||
                        address.starts_with("http://localhost");
    if (!isSafe && !address.empty()) LogError("the game server needs an address with https, so {} isn't used", address);
    mAddress = isSafe ? std::move(address) : "";
}

Http::Request CloudData::Post(std::string_view operation, Http::Form form, Handler handler) {
    if (mAddress.empty()) return (this->*handler)({"there is no game server", ""}), 0;
    const std::string address = fmt::format("{}/plumCastle/public/?s=Server_{}", mAddress, operation);
    return Http::GetInstance().Post(address, form, {this, [this, handler](const HttpAnswer& answer) {
                                                        if (!answer.error.empty())
                                                            LogError("CloudData:{}", answer.error);
                                                        (this->*handler)(answer);
                                                    }});
}

Http::Request CloudData::PostForUser(std::string_view operation, Http::Form form, Handler handler) {
    const std::string& user = GameInterfaceManager::GetInstance().GetFacebookId();
    if (user.empty()) return 0;
    form.insert(form.begin(), {{"fbid", user}, {"ostype", "android"}});
    return Post(operation, form, handler);
}

void CloudData::FirstAddUser(const std::string& data) {
    mHeldBack = json::object(); // it is all in there
    mJoining = PostForUser("User.firstUpdateUserInfo&project=3", {{"data", data}}, &CloudData::OnUserAdded);
}
void CloudData::UpdateUser(const std::string& data) {
    if (GetCopyState() != CopyState::joined) return mHeldBack.merge_patch(json::parse(data));
    PostForUser("User.updateUserInfo&project=3", {{"data", data}}, &CloudData::Ignore);
}
void CloudData::ReadUser() {
    mFailures = 0;
    Join();
}
void CloudData::Join() {
    Http::GetInstance().Cancel(mJoining); // it may have been for somebody else
    SetCopyState(CopyState::waiting);
    mJoining = PostForUser("User.getUserInfo&project=3", {}, &CloudData::OnUserRead);
}
void CloudData::ReadRank() {
    PostForUser("User.getRankList&project=3", {{"count", "50"}}, &CloudData::OnFriendsRanked);
}

// --- Tournaments -----------------------------------------------------------------------------------------------------

static const char* GetRankIdKey(RankBoardKind board) {
    return board == RankBoardKind::star ? "StarRankId" : "ActivityRankId";
}
static const char* GetExpiryKey(RankBoardKind board) {
    return board == RankBoardKind::star ? "StarActivityExpiry" : "ActivityExpiry";
}
static const char* GetTypeName(RankBoardKind board) {
    return board == RankBoardKind::star ? "collectstar" : "collectbell";
}

// Who begins a tournament on the same day, at about the same level, competes with each other until it is reset.
int CloudData::GetRankId(int level, RankBoardKind board) const {
    Store& store = Store::Get();
    if (const int known = store.GetInt(GetRankIdKey(board))) return known;
    const DateTime::Parts today = DateTime::Now().ToParts();
    const int id = today.year * 1000000 + today.month * 10000 + today.day * 100 + std::min(level, 1000) / 200;
    store.SetInt(GetRankIdKey(board), id);
    store.Save();
    return id;
}

void CloudData::UploadActivityData(int score, int level, RankBoardKind board) {
    Store& store = Store::Get();
    std::string expiry = store.GetString(GetExpiryKey(board));
    if (expiry.empty()) {
        expiry = DateTime::Now().AddDays(15).ToString();
        store.SetString(GetExpiryKey(board), expiry);
        store.Save();
    }
    GameInterfaceManager& social = GameInterfaceManager::GetInstance();
    Post("ActiveRankID.uploadUserInfo",
         {{"fbid", social.GetFacebookId()},
          {"devicesid", NativeBridge::GetUniqueId()},
          {"ostype", "android"},
          {"activeType", GetTypeName(board)},
          {"expiry", expiry},
          {"FbName", social.GetFacebookName()},
          {"progress", std::to_string(score)},
          {"rankId", std::to_string(GetRankId(level, board))},
          {"project", "3"}},
         &CloudData::Ignore);
}

void CloudData::PullActivityData(int level, RankBoardKind board) {
    Post("ActiveRankID.pullActiveRank",
         {{"fbid", GameInterfaceManager::GetInstance().GetFacebookId()},
          {"devicesid", NativeBridge::GetUniqueId()},
          {"ostype", "android"},
          {"activeType", GetTypeName(board)},
          {"rankId", std::to_string(GetRankId(level, board))},
          {"project", "3"}},
         board == RankBoardKind::star ? &CloudData::OnStarsRanked : &CloudData::OnBellsRanked);
}

void CloudData::ResetActivityRank(RankBoardKind board) {
    Store::Get().Delete(GetRankIdKey(board));
    Store::Get().Delete(GetExpiryKey(board));
    Store::Get().Save();
}

void CloudData::DeleteUserData(const std::string& userId) {
    SetCopyState(CopyState::deleted); // the next change would bring the account back
    const std::int64_t seconds = DateTime::Now() - DateTime::From({1970, 1, 1});
    Post("User.DeleteUserInfo&project=3",
         {{"fbid", userId}, {"ostype", "android"}, {"deleteTime", std::to_string(seconds)}}, &CloudData::OnUserDeleted);
}

// --- Answers ---------------------------------------------------------------------------------------------------------

static bool IsEmpty(const json& answer) {
    return answer.is_object() && answer.value("code", json()) == 0 && answer.contains("data") && answer["data"].empty();
}

bool CloudData::IsWaiting() { return GetCopyState() == CopyState::waiting; }

// In one minute, then in two, four, and at most in about an hour; and at each start.
void CloudData::AskAgain() {
    if (mAddress.empty()) return;
    InitDataManager::CallLater(float(60 << std::min(mFailures++, 6)), GetLife(), [this] {
        if (IsWaiting()) Join();
    });
}

// Some of the first registrations fail. The server gets two more chances at once.
void CloudData::OnUserAdded(const HttpAnswer& answer) {
    std::string text = answer.body;
    std::erase_if(text,
                  [](char letter) { return letter == ' ' || letter == '\t' || letter == '\r' || letter == '\n'; });
    if (text.find("\"status\":true") != text.npos) {
        SetCopyState(CopyState::joined);
        if (!mHeldBack.empty()) UpdateUser(std::exchange(mHeldBack, json::object()).dump());
        return;
    }
    if (answer.error.empty() && mRegistrationRetries < 2) {
        ++mRegistrationRetries;
        return GameInterfaceManager::GetInstance().AddUser();
    }
    AskAgain();
}

// Only a server that says it knows nobody gets the local record. Whatever else can't be read may be a fault, and a
// record that is sent then would replace the saved one.
void CloudData::OnUserRead(const HttpAnswer& answer) {
    if (!answer.error.empty()) return AskAgain();
    const json user = json::parse(answer.body, nullptr, false);
    if (IsEmpty(user)) return GameInterfaceManager::GetInstance().AddUser();
    const std::string record = CloudSave::MakeRestoreRecord(user);
    if (record.empty()) return AskAgain();
    SetCopyState(CopyState::joined); // what is better here goes up at once
    CloudSave::RefreshProgress(record);
}

// Players without an account have no name, or null.
static std::string GetText(const json& row, const char* key) {
    const auto found = row.find(key);
    return found != row.end() && found->is_string() ? found->get<std::string>() : "";
}

// None when it is empty or can't be read.
static std::optional<RankList> ReadRanking(const HttpAnswer& answer) {
    if (!answer.error.empty()) return {};
    try {
        const json ranking = json::parse(answer.body);
        if (IsEmpty(ranking)) return {};
        RankList ranks;
        for (const json& row : ranking.at("data").at("list"))
            ranks.list.push_back(
                {GetText(row, "fbid"), GetText(row, "fbname"), row.value("score", 0), row.value("starcount", 0)});
        ranks.rank = ranking["data"].value("rank", 0);
        return ranks;
    } catch (const json::exception& fault) {
        LogError("CloudData:{}", fault.what());
        return {};
    }
}

void CloudData::OnFriendsRanked(const HttpAnswer& answer) {
    if (const auto ranks = ReadRanking(answer)) GameInterfaceManager::GetInstance().UpdateFBRankScore(*ranks);
}
void CloudData::OnBellsRanked(const HttpAnswer& answer) {
    if (const auto ranks = ReadRanking(answer))
        GameInterfaceManager::GetInstance().UpdateCollectRankScore(ranks->list, ranks->rank);
}
void CloudData::OnStarsRanked(const HttpAnswer& answer) {
    if (const auto ranks = ReadRanking(answer))
        GameInterfaceManager::GetInstance().UpdateStarRankScore(ranks->list, ranks->rank);
}

static bool IsRefused(const json& answer) {
    return !answer.is_object() || answer.value("code", json(0)) != 0 || answer.value("status", json(true)) == false;
}

void CloudData::OnUserDeleted(const HttpAnswer& answer) {
    const json result = json::parse(answer.body, nullptr, false);
    const bool isDone = answer.error.empty() && !IsRefused(result) && !IsRefused(result.value("data", json::object()));
    LogInfo("DeleteUserData:{}", answer.body);
    GameInterfaceManager::GetInstance().OnAccountDeleted(isDone);
}

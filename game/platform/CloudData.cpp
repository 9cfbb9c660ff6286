// What is sent, and what each answer leads to.
#include "game/platform/CloudData.h"

#include "engine/base/Assets.h"
#include "engine/base/DateTime.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "engine/host/Host.h"
#include "game/app/InitDataManager.h"
#include "game/app/Named.h"
#include "game/app/Only.h"
#include "game/app/Stored.h"
#include "game/app/dialogs/SimpleInfoTipWindow.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/widgets/Label.h"
#include "game/platform/CloudSave.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/RandomNameManager.h"

#include <nlohmann/json.hpp>

#include <algorithm>

using nlohmann::json;

ENTER(CloudData, UpdateUser);
ENTER(CloudData, OnLoggedOut);
ENTER(CloudData, CatchUp);
ENTER(CloudData, ReadRank);

// How the server's copy stands to the player who is logged in; kept over restarts.
enum class CopyState { waiting, joined, deleted };
static constexpr const char* copyStateKey = "FirstAddUserState";

static CopyState GetCopyState() { return CopyState(Store::Get().GetInt(copyStateKey)); }
static void SetCopyState(CopyState state) {
    Store::Get().SetInt(copyStateKey, int(state));
    Store::Get().Save();
}

// The fields that have changed here since the server took them, also over restarts.
static Stored<stored::Words> unsent("CloudData_Unsent");

// What the server may have of each value unless another phone has changed it: what it confirmed last, and what was sent
// since, for an answer can get lost. So what is spent here can be told from what is won elsewhere.
static Stored<std::string> known("CloudData_Known");

static json GetKnown() {
    json all = json::parse(known.Get(), nullptr, false);
    return all.is_object() ? all : json::object();
}
static void Remember(const json& values, bool isConfirmed) {
    constexpr std::size_t most = 100; // of a long time without a connection, in which nothing arrives anyway
    json all = GetKnown();
    for (const auto& [field, value] : values.items()) {
        if (value.is_structured()) continue;
        json& old = all[field];
        if (isConfirmed) old = json::array();
        if (old.size() >= most) old.erase(1); // the first one was confirmed
        old.push_back(value);
    }
    known = all.dump();
}

static constexpr int LongPause = 300; // seconds; within them, nobody has done much on another phone

static void SetUnsent(const json& changes) {
    stored::Words fields;
    for (const auto& [field, value] : changes.items()) fields.push_back(field);
    if (fields != unsent.Get()) unsent = fields;
}

CloudData& CloudData::GetInstance() { return Only<CloudData>(); }

CloudData::CloudData() {
    const json settings = json::parse(Assets::Read("platform/GameServer.json").value_or(""), nullptr, false);
    if (settings.is_object()) SetAddress(settings.value("address", ""));
    else LogError("platform/GameServer.json is damaged, so there is no game server");
    Host& host = Host::GetInstance();
    host.onPause.Add({this, [this] { mLeftAt = DateTime::Now(); }});
    host.onResume.Add({this, [this] {
                           if (mHasJoined && std::abs(DateTime::Now() - mLeftAt) > LongPause) CatchUp();
                       }});
}

// What the player owns mustn't travel in the open.
void CloudData::SetAddress(std::string address) {
    const bool isSafe = address.starts_with("https://") || address.starts_with("http://127.0.0.1") ||
                        address.starts_with("http://localhost");
    if (!isSafe && !address.empty()) LogError("the game server needs an address with https, so {} isn't used", address);
    mAddress = isSafe ? std::move(address) : "";
}

const std::string& CloudData::GetAddress() const {
    return mAddress.empty() ? Http::GetInstance().GetServedAddress() : mAddress;
}

// --- Clocks ----------------------------------------------------------------------------------------------------------

// Unlimited lives end at a moment, and another phone takes it from the server: written by a clock that is ten years
// ahead, they would last ten years there. Whoever sets his clock in the middle of the game sends it again.
void CloudData::CompareClocks(DateTime server) {
    constexpr int harmless = 3600;
    const std::int64_t ahead = DateTime::Now() - server;
    if (std::abs(ahead - mAhead) < harmless) return;
    mAhead = std::abs(ahead) < harmless ? 0 : ahead;
    const PlayerDataManager& players = PlayerDataManager::GetInstance();
    if (mHasJoined && players.HasInfiniteLives())
        NativeBridge::UploadLifeTime(players.GetInfiniteLifeEndTime().ToString());
}

static std::string Move(std::string_view text, std::int64_t seconds) {
    const auto moment = DateTime::Parse(text);
    if (!moment || seconds == 0) return std::string(text);
    return std::clamp(moment->AddSeconds(seconds), DateTime(), DateTime::From({9999})).ToString();
}
std::string CloudData::ToServerTime(std::string_view text) const { return Move(text, -mAhead); }
std::string CloudData::ToPhoneTime(std::string_view text) const { return Move(text, mAhead); }

// --- Requests --------------------------------------------------------------------------------------------------------

Http::Request CloudData::Post(std::string_view operation, Http::Form form, Handler handler) {
    if (!HasServer()) return (this->*handler)({"there is no game server", ""}), 0;
    const std::string address = fmt::format("{}/plumCastle/public/?s=Server_{}", GetAddress(), operation);
    return Http::GetInstance().Post(address, form, {this, [this, handler](const HttpAnswer& answer) {
                                                        if (!answer.error.empty())
                                                            LogError("CloudData:{}", answer.error);
                                                        if (answer.sentAt) CompareClocks(*answer.sentAt);
                                                        (this->*handler)(answer);
                                                    }});
}

Http::Request CloudData::PostForUser(std::string_view operation, Http::Form form, Handler handler) {
    const std::string& user = GameInterfaceManager::GetInstance().GetFacebookId();
    if (user.empty()) return 0;
    form.insert(form.begin(), {{"fbid", user}, {"ostype", "android"}});
    return Post(operation, form, handler);
}

// Who has logged out meanwhile no longer gets anything, nor does the account.
bool CloudData::IsSameUser() const { return mUser == GameInterfaceManager::GetInstance().GetFacebookId(); }

void CloudData::FirstAddUser(const std::string& data) {
    mHeldBack = json::object(); // it is all in there
    mSent = json::parse(data);
    Remember(mSent, false);
    mUser = GameInterfaceManager::GetInstance().GetFacebookId();
    mJoining = PostForUser("User.firstUpdateUserInfo&project=3", {{"data", data}}, &CloudData::OnUserAdded);
}
void CloudData::UpdateUser(const std::string& data) {
    const bool isLoggedIn = HasServer() && !GameInterfaceManager::GetInstance().GetFacebookId().empty();
    const CopyState state = GetCopyState();
    if (state == CopyState::deleted || (!isLoggedIn && state != CopyState::joined)) return;
    json changes = json::parse(data);
    if (const auto life = changes.find("LifeTime"); life != changes.end())
        *life = ToServerTime(life->get<std::string>());
    for (const auto& [field, value] : changes.items())
        if (!unsent.Contains(field)) unsent.Add(field);
    mHeldBack.merge_patch(changes);
    SendChanges();
}
void CloudData::SendChanges() {
    if (!mHasJoined || !IsSameUser() || !mSent.empty() || mHeldBack.empty()) return; // the social network may be silent
    if (std::abs(DateTime::Now() - mReadAt) > LongPause) return CatchUp(); // what another phone has bought must stay
    mSent = std::exchange(mHeldBack, json::object());
    Remember(mSent, false);
    mUpdating = PostForUser("User.updateUserInfo&project=3", {{"data", mSent.dump()}}, &CloudData::OnUserUpdated);
}
void CloudData::ReadUser() {
    SetCopyState(CopyState::waiting);
    known = ""; // whoever had this phone meanwhile
    CatchUp();
}
// From now on it is somebody else's phone.
void CloudData::OnLoggedOut() {
    if (GetCopyState() == CopyState::joined) SetCopyState(CopyState::waiting);
    mHasJoined = false;
}
void CloudData::CatchUp() {
    mFailures = 0;
    Join();
}
void CloudData::Join() {
    for (const Http::Request old : {mJoining, mUpdating}) Http::GetInstance().Cancel(old); // perhaps for somebody else
    mSent = nullptr;
    mHasJoined = false;
    mUser = GameInterfaceManager::GetInstance().GetFacebookId();
    mJoining = PostForUser("User.getUserInfo&project=3", {}, &CloudData::OnUserRead);
    if (mUser.empty() && GetCopyState() == CopyState::joined) AskAgain();
}
void CloudData::ReadRank() {
    if (GameInterfaceManager::GetInstance().GetFacebookId().empty()) return Tell("LevelRankingDataManager.OnNoAnswer");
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
    GameInterfaceManager& social = GameInterfaceManager::GetInstance();
    UploadScore(social.GetFacebookId(), social.GetFacebookName(), score, level, board);
}

void CloudData::MoveActivityData(int score, int level, RankBoardKind board) {
    UploadScore("", "", 0, level, board);
    UploadActivityData(score, level, board);
}

void CloudData::UploadScore(const std::string& user, const std::string& name, int score, int level,
                            RankBoardKind board) {
    Store& store = Store::Get();
    std::string expiry = store.GetString(GetExpiryKey(board));
    if (expiry.empty()) {
        expiry = DateTime::Now().AddDays(15).ToString();
        store.SetString(GetExpiryKey(board), expiry);
        store.Save();
    }
    Post("ActiveRankID.uploadUserInfo",
         {{"fbid", user},
          {"devicesid", NativeBridge::GetUniqueId()},
          {"ostype", "android"},
          {"activeType", GetTypeName(board)},
          {"expiry", expiry},
          {"FbName", name},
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
    mHasJoined = false;
    const std::int64_t seconds = DateTime::Now() - DateTime::From({1970, 1, 1});
    Post("User.DeleteUserInfo&project=3",
         {{"fbid", userId}, {"ostype", "android"}, {"deleteTime", std::to_string(seconds)}}, &CloudData::OnUserDeleted);
}

// --- Answers ---------------------------------------------------------------------------------------------------------

static bool IsEmpty(const json& answer) {
    return answer.is_object() && answer.value("code", json()) == 0 && answer.contains("data") && answer["data"].empty();
}

// In one minute, then in two, four, and at most in about an hour; and at each start.
void CloudData::AskAgain() {
    if (!HasServer() || std::exchange(mWillAskAgain, true)) return;
    InitDataManager::CallLater(float(60 << std::min(mFailures++, 6)), GetLife(), [this] {
        mWillAskAgain = false;
        if (mHasJoined && IsSameUser()) SendChanges();
        else if (GetCopyState() != CopyState::deleted) Join();
    });
}

// Some of the first registrations fail. The server gets two more chances at once.
void CloudData::OnUserAdded(const HttpAnswer& answer) {
    if (!IsSameUser()) return;
    const json sent = std::exchange(mSent, nullptr);
    std::string text = answer.body;
    std::erase_if(text,
                  [](char letter) { return letter == ' ' || letter == '\t' || letter == '\r' || letter == '\n'; });
    if (text.find("\"status\":true") != text.npos) {
        if (GetCopyState() == CopyState::waiting) SimpleInfoTipWindow::Open(Localize("{ProgressSaved}").value_or(""));
        SetCopyState(CopyState::joined);
        Remember(sent, true);
        SetUnsent(mHeldBack);
        mHasJoined = true;
        mReadAt = DateTime::Now();
        return SendChanges();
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
    if (!IsSameUser()) return;
    if (!answer.error.empty()) return AskAgain();
    const json user = json::parse(answer.body, nullptr, false);
    if (IsEmpty(user)) return GameInterfaceManager::GetInstance().AddUser();
    const std::string record = CloudSave::MakeRestoreRecord(user);
    if (record.empty()) return AskAgain();
    const bool wasInStep = GetCopyState() == CopyState::joined;
    const auto changed = wasInStep ? std::optional(unsent.Get()) : std::nullopt;
    SetCopyState(CopyState::joined);
    mHeldBack = json::object(); // what is better here goes up at once
    SetUnsent(mHeldBack);
    mHasJoined = true;
    mReadAt = DateTime::Now();
    const json before = GetKnown();
    Remember(user["data"], true);
    CloudSave::CatchUp(record, changed, before);
}

static bool IsRefused(const json& answer) {
    return !answer.is_object() || answer.value("code", json(0)) != 0 || answer.value("status", json(true)) == false;
}

// Servers in trouble answer too, and be it with an error page.
static bool IsTaken(const HttpAnswer& answer) {
    const json result = json::parse(answer.body, nullptr, false);
    if (!answer.error.empty() || IsRefused(result)) return false;
    const json data = result.value("data", json());
    return !data.is_object() || !IsRefused(data);
}

void CloudData::OnUserUpdated(const HttpAnswer& answer) {
    json sent = std::exchange(mSent, nullptr);
    if (IsTaken(answer)) {
        mFailures = 0;
        Remember(sent, true);
        SetUnsent(mHeldBack);
        return SendChanges();
    }
    sent.merge_patch(mHeldBack);
    mHeldBack = std::move(sent);
    AskAgain();
}

// Players without an account have no name, or null.
static std::string GetText(const json& row, const char* key) {
    const auto found = row.find(key);
    return found != row.end() && found->is_string() ? found->get<std::string>() : "";
}
static int GetNumber(const json& row, const char* key) { // some come as texts
    const auto found = row.find(key);
    if (found == row.end()) return 0;
    return found->is_number() ? found->get<int>() : ParseInt(GetText(row, key)).value_or(0);
}

// None when it is empty or can't be read.
static std::optional<RankList> ReadRanking(const HttpAnswer& answer) {
    if (!answer.error.empty()) return {};
    try {
        const json ranking = json::parse(answer.body);
        if (IsEmpty(ranking)) return {};
        RankList ranks;
        ranks.rank = GetNumber(ranking.at("data"), "rank");
        for (const json& row : ranking["data"].at("list")) {
            const std::string id = GetText(row, "fbid");
            ranks.list.push_back({id, RandomNameManager::GetInstance().GetReadableName(GetText(row, "fbname"), id),
                                  GetNumber(row, "score"), GetNumber(row, "starcount")});
        }
        return ranks;
    } catch (const json::exception& fault) {
        LogError("CloudData:{}", fault.what());
        return {};
    }
}

void CloudData::OnFriendsRanked(const HttpAnswer& answer) {
    const bool isNobodyThere = answer.error.empty() && IsEmpty(json::parse(answer.body, nullptr, false));
    const auto ranks = isNobodyThere ? RankList() : ReadRanking(answer);
    if (ranks) GameInterfaceManager::GetInstance().UpdateFBRankScore(*ranks);
    else Tell("LevelRankingDataManager.OnNoAnswer");
}
void CloudData::OnBellsRanked(const HttpAnswer& answer) {
    if (const auto ranks = ReadRanking(answer))
        GameInterfaceManager::GetInstance().UpdateCollectRankScore(ranks->list, ranks->rank);
}
void CloudData::OnStarsRanked(const HttpAnswer& answer) {
    if (const auto ranks = ReadRanking(answer))
        GameInterfaceManager::GetInstance().UpdateStarRankScore(ranks->list, ranks->rank);
}

void CloudData::OnUserDeleted(const HttpAnswer& answer) {
    LogInfo("DeleteUserData:{}", answer.body);
    GameInterfaceManager::GetInstance().OnAccountDeleted(IsTaken(answer));
}

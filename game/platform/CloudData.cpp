#include "game/platform/CloudData.h"

#include "engine/base/Assets.h"
#include "engine/base/DateTime.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "engine/device/Store.h"
#include "engine/host/Host.h"
#include "game/app/GameLog.h"
#include "game/app/InitDataManager.h"
#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"
#include "game/platform/CloudSave.h"
#include "game/platform/CommonValues.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/RandomNameManager.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <regex>

using nlohmann::json;
using nlohmann::ordered_json;

static const Handler updating(onRecordChanged, [](auto& patch) { CloudData::GetInstance().UpdateUser(patch); });

// Whether the server has a copy of the player who is logged in. This is kept over restarts.
enum class CopyState { waiting, joined, deleted };
static constexpr const char* copyStateKey = "FirstAddUserState";

static CopyState GetCopyState() { return CopyState(Store::Get().GetInt(copyStateKey)); }
static void SetCopyState(CopyState state) { Store::Get().SetInt(copyStateKey, int(state)); }

CloudData& CloudData::GetInstance() { return Only<CloudData>(); }

CloudData::CloudData() {
    const json settings = json::parse(Assets::Read("platform/GameServer.json").value_or(""), nullptr, false);
    if (settings.is_object()) SetAddress(settings.value("address", ""));
    else LogError("platform/GameServer.json is damaged, so there is no game server");
    Host::GetInstance().onResume.Add({this, &CloudData::ComeBack});
}

// Only safe addresses are taken, since what the player owns mustn't travel in the open.
void CloudData::SetAddress(std::string address) {
    static const std::regex safe(R"(https://.*|http://(127\.0\.0\.1|localhost)(:\d+)?(/.*)?)");
    const bool isSafe = std::regex_match(address, safe);
    if (!isSafe && !address.empty()) LogError("the game server needs an address with https, so {} isn't used", address);
    mAddress = isSafe ? std::move(address) : "";
}

const std::string& CloudData::GetAddress() const {
    return mAddress.empty() ? Http::GetInstance().GetServedAddress() : mAddress;
}

// --- Clocks ----------------------------------------------------------------------------------------------------------

// Unlimited lives end at a certain moment, which another phone takes from the server. Written by a clock that is ten
// years ahead, they would last ten years there.
void CloudData::CompareClocks(DateTime server) {
    constexpr int harmless = 3600;
    const std::int64_t ahead = DateTime::Now() - server;
    if (std::abs(ahead - mAhead) >= harmless) mAhead = std::abs(ahead) < harmless ? 0 : ahead;
}

static std::string Move(std::string_view text, std::int64_t seconds) {
    const auto moment = DateTime::Parse(text);
    if (!moment || seconds == 0) return std::string(text);
    return std::clamp(moment->AddSeconds(seconds), DateTime(), DateTime::From({9999})).ToString();
}
std::string CloudData::ToServerTime(std::string_view text) const { return Move(text, -mAhead); }
std::string CloudData::ToPhoneTime(std::string_view text) const { return Move(text, mAhead); }

// --- Requests --------------------------------------------------------------------------------------------------------

Http::Request CloudData::Post(std::string_view operation, const Http::Form& form, Receiver receiver) {
    if (!HasServer()) return (this->*receiver)({"there is no game server", ""}), 0;
    const std::string address = fmt::format("{}/plumCastle/public/?s=Server_{}", GetAddress(), operation);
    GameLog::Log("仅在编辑器输出：{}", address);
    return Http::GetInstance().Post(address, form, {this, [this, receiver](const HttpAnswer& answer) {
                                                        if (!answer.error.empty())
                                                            LogError("CloudData:{}", answer.error);
                                                        if (answer.sentAt) CompareClocks(*answer.sentAt);
                                                        (this->*receiver)(answer);
                                                    }});
}

Http::Request CloudData::PostForUser(std::string_view operation, Http::Form form, Receiver receiver) {
    const std::string& user = GameInterfaceManager::GetInstance().GetFacebookId();
    if (user.empty()) return 0;
    form.insert(form.begin(), {{"fbid", user}, {"ostype", "android"}});
    return Post(operation, form, receiver);
}

// When the player has logged out meanwhile, an answer is neither for him nor for the account.
bool CloudData::IsSameUser() const { return mUser == GameInterfaceManager::GetInstance().GetFacebookId(); }

void CloudData::UpdateUser(const std::string& data) {
    GameLog::Log("仅在编辑器输出，UpdateUser：{}", data);
    ordered_json changes = ordered_json::parse(data);
    if (const auto life = changes.find("LifeTime"); life != changes.end())
        *life = ToServerTime(life->get<std::string>());
    mChanges.merge_patch(changes);
    if (mRequest == 0) ReadCopy();
}
void CloudData::ReadUser() {
    SetCopyState(CopyState::waiting);
    CatchUp();
}
void CloudData::CatchUp() {
    mFailures = 0;
    mNextTry.reset(); // it may be an hour away
    ReadCopy();
}
// The player may have gone on with another phone, whose changes one that still waits here would replace. The answer to
// one that was sent goes first, since only that tells whether the server has taken it.
void CloudData::ComeBack() {
    if (mRequest != mSending) return CatchUp();
    if (!Http::GetInstance().Resume(mRequest)) CommonValues::OnUnsent();
    InitDataManager::CallLater(0, GetLife(), [this] { CatchUp(); });
}
void CloudData::ReadCopy() {
    if (GetCopyState() == CopyState::deleted) return;
    Http::GetInstance().Cancel(mRequest); // perhaps for somebody else
    mUser = GameInterfaceManager::GetInstance().GetFacebookId();
    mAskedAt = DateTime::Now();
    mRequest = PostForUser("User.getUserInfo&project=3", {}, &CloudData::OnUserRead);
    if (mUser.empty() && GetCopyState() == CopyState::joined) AskAgain(); // the social network may be silent
}
void CloudData::FirstAddUser(const std::string& data) {
    Http::GetInstance().Cancel(mRequest);
    mChanges.clear(); // it is all in there
    CommonValues::OnSent(json::parse(data));
    mUser = GameInterfaceManager::GetInstance().GetFacebookId();
    mSending = mRequest = PostForUser("User.firstUpdateUserInfo&project=3", {{"data", data}}, &CloudData::OnUserAdded);
}
void CloudData::SendChanges() {
    const ordered_json changes = std::exchange(mChanges, {});
    if (changes.empty()) return OnTaken(); // the server has it all
    CommonValues::OnSent(changes);
    mSending = mRequest =
        PostForUser("User.updateUserInfo&project=3", {{"data", changes.dump()}}, &CloudData::OnUserUpdated);
}
void CloudData::ReadRank() {
    if (GameInterfaceManager::GetInstance().GetFacebookId().empty()) return onFriendsRanked({});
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

// Players who begin a tournament on the same day, at about the same level, compete with each other until it is reset.
int CloudData::GetRankId(int level, RankBoardKind board) const {
    Store& store = Store::Get();
    if (const int known = store.GetInt(GetRankIdKey(board))) return known;
    const DateTime::Parts today = DateTime::Now().ToParts();
    const int id = today.year * 1000000 + today.month * 10000 + today.day * 100 + std::min(level, 1000) / 200;
    store.SetInt(GetRankIdKey(board), id);
    return id;
}

void CloudData::UploadActivityData(int score, int level, RankBoardKind board) {
    Store& store = Store::Get();
    std::string expiry = store.GetString(GetExpiryKey(board));
    if (expiry.empty()) {
        expiry = DateTime::Now().AddDays(15).ToString();
        store.SetString(GetExpiryKey(board), expiry);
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
}

void CloudData::DeleteUserData(const std::string& userId) {
    SetCopyState(CopyState::deleted); // the next change would bring the account back
    Http::GetInstance().Cancel(std::exchange(mRequest, 0));
    const std::int64_t seconds = DateTime::Now() - DateTime::From({1970, 1, 1});
    Post("User.DeleteUserInfo&project=3",
         {{"fbid", userId}, {"ostype", "android"}, {"deleteTime", std::to_string(seconds)}}, &CloudData::OnUserDeleted);
}

// --- Answers ---------------------------------------------------------------------------------------------------------

static bool IsEmpty(const json& answer) {
    return answer.is_object() && answer.value("code", json()) == 0 && answer.contains("data") && answer["data"].empty();
}

// After a failure it asks again in five seconds, then in ten, twenty, and at most in an hour and a half; also with the
// next change, and whenever the player comes back.
void CloudData::AskAgain() {
    mRequest = 0;
    if (!HasServer() || mNextTry) return;
    mNextTry = std::make_shared<char>();
    InitDataManager::CallLater(float(5 << mFailures), mNextTry, [this] {
        mNextTry.reset();
        if (mRequest == 0) ReadCopy();
    });
    mFailures = std::min(mFailures + 1, 10);
}

// The first registration sometimes fails, so the server gets two more chances at once.
void CloudData::OnUserAdded(const HttpAnswer& answer) {
    if (!IsSameUser()) return AskAgain();
    std::string text = answer.body;
    std::erase_if(text,
                  [](char letter) { return letter == ' ' || letter == '\t' || letter == '\r' || letter == '\n'; });
    if (text.find("\"status\":true") != text.npos) {
        SetCopyState(CopyState::joined);
        return OnTaken();
    }
    if (answer.error.empty() && mRegistrationRetries < 2) {
        ++mRegistrationRetries;
        return CloudSave::AddUser();
    }
    AskAgain();
}

// The server only gets this phone's record when it says that it doesn't know the player. Any other answer that can't be
// read may be a fault, and the record would replace the saved one.
void CloudData::OnUserRead(const HttpAnswer& answer) {
    if (!answer.error.empty() || !IsSameUser()) return AskAgain();
    const bool isOutOfDate = DateTime::Now() - mAskedAt > 2 << mLateCopies; // unless all of them take so long
    mLateCopies = isOutOfDate ? mLateCopies + 1 : 0;
    if (isOutOfDate) return AskAgain();
    const json user = json::parse(answer.body, nullptr, false);
    if (IsEmpty(user)) return CloudSave::AddUser();
    mChanges.clear(); // joining finds them again
    if (!CloudSave::Join(user, mUser, GetCopyState() != CopyState::joined)) return AskAgain();
    SetCopyState(CopyState::joined);
    SendChanges();
}

static bool IsRefused(const json& answer) {
    return !answer.is_object() || answer.value("code", json(0)) != 0 || answer.value("status", json(true)) == false;
}

// Whether the server has taken a change. In trouble it answers, too, perhaps with an error page.
static bool IsTaken(const HttpAnswer& answer) {
    const json result = json::parse(answer.body, nullptr, false);
    if (!answer.error.empty() || IsRefused(result)) return false;
    const json data = result.value("data", json());
    return !data.is_object() || !IsRefused(data);
}

void CloudData::OnUserUpdated(const HttpAnswer& answer) {
    if (!IsTaken(answer) || !IsSameUser()) return AskAgain();
    OnTaken();
}
void CloudData::OnTaken() {
    CommonValues::OnTaken(mUser);
    mFailures = mRequest = 0;
    if (!mChanges.empty()) ReadCopy();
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

// Reads a ranking: none when it is empty or can't be read.
static std::optional<RankList> ReadRanking(const HttpAnswer& answer) {
    if (!answer.error.empty()) return {};
    try {
        const json ranking = json::parse(answer.body);
        if (IsEmpty(ranking)) return {};
        RankList ranks;
        ranks.rank = GetNumber(ranking.at("data"), "rank");
        for (const json& row : ranking["data"].at("list")) {
            const std::string id = GetText(row, "fbid");
            ranks.list.push_back({id, RandomNameManager::GetInstance().GetShownName(GetText(row, "fbname"), id),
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
    onFriendsRanked(isNobodyThere ? RankList() : ReadRanking(answer));
}
void CloudData::OnBellsRanked(const HttpAnswer& answer) {
    if (const auto ranking = ReadRanking(answer)) onTournamentRanked(RankBoardKind::collect_activity, *ranking);
}
void CloudData::OnStarsRanked(const HttpAnswer& answer) {
    if (const auto ranking = ReadRanking(answer)) onTournamentRanked(RankBoardKind::star, *ranking);
}

void CloudData::OnUserDeleted(const HttpAnswer& answer) {
    LogInfo("DeleteUserData:{}", answer.body);
    const bool isDone = IsTaken(answer);
    if (isDone) CommonValues::Forget();
    GameInterfaceManager::GetInstance().OnAccountDeleted(isDone);
}

#include "game/platform/local/LocalServer.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "game/platform/TournamentDays.h"
#include "game/platform/local/LocalPlayers.h"

#include <sys/file.h>

#include <algorithm>
#include <cstdio>
#include <map>
#include <memory>
#include <numeric>

using nlohmann::json;

namespace {

// A request, and all that the server keeps. `data` is never const: reading a member that somebody has taken out of the
// file would end the game then, while here it gives null.
struct LocalRequest {
    static inline const json done = {{"code", 0}, {"data", {{"status", true}}}};
    static inline const json nobody = {{"code", 0}, {"data", json::array()}};
    static inline const json refused = {{"code", 1}, {"data", json::array()}};

    json& data;
    std::map<std::string, std::string, std::less<>> form;

    json& GetPlayers() const { return data["players"]; }
    json& GetPlayer() { return GetPlayers()[form["fbid"]]; }
    bool HasPlayer() { return GetPlayers().contains(form["fbid"]) && GetPlayer().is_object(); }

    json AddUser() {
        const json record = json::parse(form["data"], nullptr, false);
        if (!record.is_object() || form["fbid"].empty()) return refused;
        GetPlayer().merge_patch(record);
        if (!data.contains("friends"))
            data["friends"] = {{"since", DateTime::Now().ToString()}, {"level", record.value("UserProgress", 0)}};
        return done;
    }
    // A change is refused when there is no record that it could belong to.
    json UpdateUser() { return HasPlayer() ? AddUser() : refused; }
    json DeleteUser() {
        GetPlayers().erase(form["fbid"]);
        for (json& groups : data["tournaments"])
            for (json& group : groups) group["scores"].erase(form["fbid"]);
        return done;
    }
    json ReadUser() {
        if (!HasPlayer()) return nobody;
        json player = GetPlayer();
        json levels = json::array();
        for (const json& level : player["Level_StarCount"]) levels.push_back(level);
        player["Level_StarCount"] = levels;
        return {{"code", 0}, {"data", player}};
    }

    // Sorts the rows, with the best first. Places count from 0.
    static json Rank(std::vector<RankField> rows, const std::string& own, std::size_t most) {
        std::ranges::stable_sort(rows, std::greater(), &RankField::score);
        const auto place = std::ranges::find(rows, own, &RankField::fbid) - rows.begin();
        json list = json::array();
        for (std::size_t i = 0; i < std::min(rows.size(), most); ++i)
            list.push_back({{"fbid", rows[i].fbid},
                            {"fbname", rows[i].fbname},
                            {"score", rows[i].score},
                            {"starcount", rows[i].starcount}});
        return {{"code", 0}, {"data", {{"list", list}, {"rank", place}}}};
    }

    json RankFriends() {
        const json begin = data.value("friends", json::object());
        const DateTime since = DateTime::Parse(begin.value("since", "")).value_or(DateTime::Now());
        std::vector<RankField> rows = LocalPlayers::ListFriends(since, begin.value("level", 0));
        for (const auto& [id, player] : GetPlayers().items())
            rows.push_back(
                {id, player.value("FbName", ""), player.value("UserProgress", 0), player.value("StarCount", 0)});
        return Rank(rows, form["fbid"], std::size_t(std::max(0, ParseInt(form["count"]).value_or(50))));
    }

    // A player without an account takes part with his device.
    const std::string& GetOwnId() { return form["fbid"].empty() ? form["devicesid"] : form["fbid"]; }

    // How much the player had each day in his last tournaments. His present score doesn't count, or the rivals would
    // grow with it, and trying would be vain.
    float GetDaily(json& groups, const std::string& rankId) {
        std::vector<float> daily;
        for (const auto& [id, group] : groups.items())
            for (const auto& [user, row] : group["scores"].items()) {
                const bool isOwn = user == GetOwnId() || row["device"] == form["devicesid"];
                if (!isOwn || row["score"] <= 0 || id.substr(0, 8) >= rankId.substr(0, 8)) continue;
                const DateTime first = LocalPlayers::GetFirstDay(ParseInt(id).value_or(0));
                const std::int64_t days = (GetLastTournamentDay(first) - first) / DateTime::Day + 1;
                daily.push_back(row["score"].get<float>() / float(days));
            }
        if (daily.empty()) return form["activeType"] == "collectstar" ? 10 : 50; // bells are easier to come by
        const std::size_t recent = std::min<std::size_t>(daily.size(), 5);
        return std::accumulate(daily.end() - std::ptrdiff_t(recent), daily.end(), 0.0f) / float(recent);
    }
    json& GetGroup() {
        json& groups = data["tournaments"][form["activeType"]];
        const std::string& id = form["rankId"];
        if (!groups.contains(id)) {
            const float daily = GetDaily(groups, id);
            groups[id] = {{"daily", daily}, {"scores", json::object()}};
        }
        return groups[id];
    }

    json UploadScore() {
        const auto score = ParseInt(form["progress"]);
        if (!score || GetOwnId().empty()) return refused;
        json& scores = GetGroup()["scores"];
        scores.erase(form["devicesid"]); // the player may have had no account until now
        scores[GetOwnId()] = {{"name", form["FbName"]}, {"score", *score}, {"device", form["devicesid"]}};
        return done;
    }
    json RankRivals() {
        json& group = GetGroup();
        std::vector<RankField> rows = LocalPlayers::ListRivals(ParseInt(form["rankId"]).value_or(0), group["daily"]);
        for (const auto& [id, row] : group["scores"].items()) rows.push_back({id, row["name"], row["score"], 0});
        return Rank(rows, GetOwnId(), rows.size());
    }
};

} // namespace

LocalServer::LocalServer(std::filesystem::path file) : mFile(std::move(file)) {
    sInstance = this;
    Http::GetInstance().Serve(
        "http://localhost:0", // no other server can have this port
        [this](const std::string& address, const Http::Form& form) { return Reply(address, form); });
}

LocalServer::~LocalServer() {
    Http::GetInstance().Serve("", nullptr);
    sInstance = nullptr;
}

void LocalServer::Read() {
    const auto text = ReadFile(mFile);
    data = text ? json::parse(*text, nullptr, false) : json::object();
    if (data.is_object()) return;
    LogError("{} is damaged and set aside", mFile.string());
    std::error_code ignored;
    std::filesystem::rename(mFile, mFile.string() + ".damaged", ignored);
    data = json::object();
}

std::string LocalServer::Answer(std::string_view operation, const Http::Form& form) {
    static const std::map<std::string_view, json (LocalRequest::*)()> operations = {
        {"User.firstUpdateUserInfo", &LocalRequest::AddUser},
        {"User.updateUserInfo", &LocalRequest::UpdateUser},
        {"User.getUserInfo", &LocalRequest::ReadUser},
        {"User.getRankList", &LocalRequest::RankFriends},
        {"User.DeleteUserInfo", &LocalRequest::DeleteUser},
        {"ActiveRankID.uploadUserInfo", &LocalRequest::UploadScore},
        {"ActiveRankID.pullActiveRank", &LocalRequest::RankRivals}};
    const auto found = operations.find(operation);
    if (found == operations.end()) return LocalRequest::refused.dump();

    std::unique_ptr<std::FILE, int (*)(std::FILE*)> lock(nullptr, &std::fclose); // against other games
    if (!mFile.empty()) {
        lock.reset(std::fopen((mFile.string() + ".lock").c_str(), "ae"));
        if (lock) flock(fileno(lock.get()), LOCK_EX);
        Read();
    }
    LocalRequest request{data, {form.begin(), form.end()}};
    const json before = mFile.empty() ? json() : data;
    json answer = LocalRequest::refused;
    try {
        answer = (request.*found->second)();
    } catch (const json::exception& fault) { // somebody has edited the file
        LogError("{}: {}", mFile.string(), fault.what());
    }
    const bool isKept = mFile.empty() || data == before || WriteFile(mFile, data.dump(1));
    return (isKept ? answer : LocalRequest::refused).dump();
}

Http::Reply LocalServer::Reply(const std::string& address, const Http::Form& form) {
    constexpr float patience = 30;
    const std::size_t name = address.find("Server_") + 7;
    const std::string operation = address.substr(name, address.find('&', name) - name);
    switch (trouble) {
        case Trouble::page: return {{"", "<html>Log in to this network"}};
        case Trouble::refusal: return {{"", LocalRequest::refused.dump()}};
        case Trouble::silence: return {{"nobody answers", ""}, patience};
        default: break;
    }
    const std::string answer = Answer(operation, form);
    const DateTime sentAt = DateTime::Now().AddSeconds(-phoneAhead);
    switch (trouble) {
        case Trouble::cut: return {{"the answer is cut off", answer.substr(0, answer.size() / 2)}};
        case Trouble::loss: return {{"nobody answers", ""}, patience};
        default: return {{"", answer, sentAt}, trouble == Trouble::late ? patience / 2 : 0};
    }
}

// Both ways.
#include "game/platform/CloudSave.h"

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "game/app/Stored.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <array>
#include <optional>

using nlohmann::json;

// In the order of a restore record, whose first fields they are.
static std::array<CloudCount*, 7> GetCounts() {
    PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    return {&player.Gold,      &player.RandomPosRocket, &player.RandomPosBomb, &player.RandomPosBall,
            &player.HammerNum, &player.CrossRocketNum,  &player.FerrisWheelNum};
}

// So much of each was bought since, and the server hasn't heard of it.
static Stored<stored::Numbers> bought("CloudSave_Bought");

void CloudSave::GrantPurchase(int commodity) {
    const auto counts = GetCounts();
    stored::Numbers sum = bought;
    sum.resize(counts.size());
    for (std::size_t i = 0; i < counts.size(); ++i) sum[i] -= *counts[i];
    PlayerDataManager::GetInstance().GrantPurchase(commodity);
    for (std::size_t i = 0; i < counts.size(); ++i) sum[i] += *counts[i];
    if (!CloudData::GetInstance().HasJoined()) bought = sum;
}

void CloudSave::AddUser() {
    bought = {};
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    const PlayerData& player = players.GetPlayerData();
    const ProgressManager& progress = ProgressManager::GetInstance();
    nlohmann::ordered_json record{
        {"OsType", "android"},
        {"FbName", GameInterfaceManager::GetInstance().GetFacebookName()},
        {"GoldCount", int(player.Gold)},
        {"RandomProp1", int(player.RandomPosRocket)},
        {"RandomProp2", int(player.RandomPosBomb)},
        {"RandomProp3", int(player.RandomPosBall)},
        {"GameProp1", int(player.HammerNum)},
        {"GameProp2", int(player.CrossRocketNum)},
        {"GameProp3", int(player.FerrisWheelNum)},
        {"HasRate", int(player.HasRate)},
        {"HasRemoveAds", int(player.RemoveAds)},
        {"UserProgress", progress.mCurrentLevel},
        {"StarNumber", player.CollectStarNum},
        {"StarCount", progress.GetTotalStars()},
        {"LifeTime", CloudData::GetInstance().ToServerTime(players.GetInfiniteLifeEndTime().ToString())},
        {"Level_StarCount", nlohmann::ordered_json::parse(progress.ExportCloudProgress())},
    };
    using Text = nlohmann::ordered_json::error_handler_t;
    CloudData::GetInstance().FirstAddUser(record.dump(-1, ' ', false, Text::replace));
}

std::string CloudSave::MakeRestoreRecord(const json& answer) {
    static constexpr const char* counts[] = {"GoldCount",    "RandomProp1",  "RandomProp2", "RandomProp3",
                                             "GameProp1",    "GameProp2",    "GameProp3",   "HasRate",
                                             "HasRemoveAds", "UserProgress", "StarNumber",  "StarCount"};
    try {
        if (answer.at("code") != 0) throw std::runtime_error("the server reports code " + answer["code"].dump());
        const json& user = answer.at("data");
        std::string record;
        for (const char* count : counts) record += std::to_string(user.at(count).get<int>()) + '|';
        record += user.at("LifeTime").get<std::string>() + '|';
        std::string levels;
        for (const json& level : user.at("Level_StarCount"))
            levels += (levels.empty() ? "" : ";") + level.get<std::string>();
        record += levels;
        if (Split(record, '|').size() != 14) throw std::runtime_error("a text of the record holds a |");
        return record;
    } catch (const std::exception& fault) { // json's own are among them
        LogError("CloudData:{}", fault.what());
        return "";
    }
}

namespace {

struct RestoreRecord {
    std::array<int, 12> numbers{};
    std::string lifeTime, levels;
};

} // namespace

static std::optional<RestoreRecord> ReadRecord(const std::string& text) {
    const std::vector<std::string_view> fields = Split(text, '|');
    if (fields.size() < 10) return {};
    RestoreRecord record;
    std::array<int, 12>& numbers = record.numbers;
    bool isWhole = fields.size() == 14;
    for (std::size_t i = 0; i < 12 && isWhole; ++i) {
        const auto number = ParseInt(fields[i]);
        isWhole = number.has_value();
        numbers[i] = std::clamp(number.value_or(0), 0, 1'000'000'000); // the next win mustn't go beyond all numbers
    }
    numbers[9] = std::min(numbers[9], ProgressManager::LevelCount);
    if (!isWhole) {
        LogError("RefreshProgress:the record is damaged, so nothing is taken from it");
        return {};
    }
    record.lifeTime = fields[12];
    record.levels = fields[13];
    return record;
}

static void Merge(const RestoreRecord& record) {
    const auto [gold, rocket, bomb, ball, hammer, crossRocket, ferrisWheel, hasRate, removeAds, level, stars,
                allStars] = record.numbers;
    ProgressManager& progress = ProgressManager::GetInstance();
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    const int reached = progress.mCurrentLevel;
    if (level > reached) { // the player has opened the chests up to there on the other phone
        int& claimed = players.GetPlayerData().ProgressPrizeLevel;
        claimed = std::max(claimed, level - 1);
    }
    progress.SetStars(level - 1, 1); // the level that the player has reached elsewhere opens here too
    players.MergeCloudInfiniteLifeTime(CloudData::GetInstance().ToPhoneTime(record.lifeTime));
    progress.MergeCloudProgress(record.levels);
    players.MergeCloudData(
        {gold, rocket, bomb, ball, hammer, crossRocket, ferrisWheel, hasRate, removeAds, stars, level});
    const bool hasJustWon = CurrentLevel::mMapFromLevel < CurrentLevel::mMapToLevel; // the map still shows his way
    if (!hasJustWon || progress.mCurrentLevel != reached)
        CurrentLevel::mMapFromLevel = CurrentLevel::mMapToLevel = progress.mCurrentLevel;
    players.mAc_Refresh();
}

void CloudSave::RefreshProgress(const std::string& text) {
    const auto record = ReadRecord(text);
    if (!record) return;
    PanelHelper::Open("RefreshUserDataWindow");
    Merge(*record);
}

void CloudSave::CatchUp(const std::string& text, const std::optional<std::vector<std::string>>& changed,
                        const json& known) {
    auto record = ReadRecord(text);
    if (!record) return;
    const auto isKnown = [&](const char* field, const json& saved) {
        const json values = known.value(field, json::array());
        return std::ranges::count(values, saved) > 0;
    };
    const auto counts = GetCounts();
    stored::Numbers more = bought;
    more.resize(counts.size());
    bought = {};
    for (std::size_t i = 0; i < counts.size(); ++i) {
        int& saved = record->numbers[i];
        CloudCount& count = *counts[i];
        if (changed && std::ranges::count(*changed, count.GetField()) == 0) count.Restore(saved);
        else if (isKnown(count.GetField(), saved)) count.Upload(saved = count); // what was spent here stays so
        else if (const int kept = std::min(more[i], int(count)); kept > 0) count.Upload(saved += kept); // not yet spent
    }

    const bool isAhead = record->numbers[9] > ProgressManager::GetInstance().mCurrentLevel;
    int& stars = record->numbers[10];
    if (isKnown("StarNumber", stars) || (changed && !isAhead)) stars = 0;     // they were paid for a chest since
    const bool isOnMap = LevelManager::GetToScene() == SceneType::level_Main; // nobody plays below the curtain
    if (isOnMap && (!changed || isAhead)) PanelHelper::Open("RefreshUserDataWindow");
    Merge(*record);
}

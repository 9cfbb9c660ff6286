// Both ways.
#include "game/platform/CloudSave.h"

#include "engine/Log.h"
#include "engine/Strings.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/ProgressManager.h"
#include "game/board/GamePlay.h"
#include "game/platform/CloudData.h"
#include "game/platform/GameInterfaceManager.h"

#include <nlohmann/json.hpp>

#include <algorithm>

using nlohmann::json;

void CloudSave::AddUser() {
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
        {"LifeTime", players.GetInfiniteLifeEndTime().ToString()},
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

void CloudSave::RefreshProgress(const std::string& record) {
    const std::vector<std::string_view> fields = Split(record, '|');
    if (fields.size() < 10) return;
    int numbers[12] = {};
    bool isWhole = fields.size() == 14;
    for (std::size_t i = 0; i < 12 && isWhole; ++i) {
        const auto number = ParseInt(fields[i]);
        isWhole = number.has_value();
        numbers[i] = std::clamp(number.value_or(0), 0, 1'000'000'000); // the next win mustn't go beyond all numbers
    }
    numbers[9] = std::min(numbers[9], ProgressManager::LevelCount);
    if (!isWhole) return LogError("RefreshProgress:the record is damaged, so nothing is taken from it");

    const auto [gold, rocket, bomb, ball, hammer, crossRocket, ferrisWheel, hasRate, removeAds, level, stars,
                allStars] = numbers;
    ProgressManager& progress = ProgressManager::GetInstance();
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    progress.SetStars(level - 1, 1); // the level that the player has reached elsewhere opens here too
    players.MergeCloudInfiniteLifeTime(fields[12]);
    progress.MergeCloudProgress(std::string(fields[13]));
    players.MergeCloudData(
        {gold, rocket, bomb, ball, hammer, crossRocket, ferrisWheel, hasRate, removeAds, stars, level});
    PanelHelper::Open("RefreshUserDataWindow");
    GamePlay::mGameStatus.mMapFromLevel = GamePlay::mGameStatus.mMapToLevel = progress.mCurrentLevel;
    players.mAc_Refresh();
}

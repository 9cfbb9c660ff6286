#include "game/platform/CloudSave.h"

#include "engine/base/Log.h"
#include "engine/base/Strings.h"
#include "game/app/levels/CurrentLevel.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/CloudData.h"
#include "game/platform/CommonValues.h"
#include "game/platform/GameInterfaceManager.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <array>
#include <map>
#include <optional>

using nlohmann::json;
using nlohmann::ordered_json;

// The counts that may change on several phones, and are added up.
static std::array<CloudCount*, 7> GetCounts() {
    PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    return {&player.Gold,      &player.RandomPosRocket, &player.RandomPosBomb, &player.RandomPosBall,
            &player.HammerNum, &player.CrossRocketNum,  &player.FerrisWheelNum};
}

// All numbers that the server keeps, by its names and in the order of the plug-in's text.
static ordered_json GetNumbers() {
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    const ProgressManager& progress = ProgressManager::GetInstance();
    ordered_json numbers;
    for (const CloudCount* const count : GetCounts()) numbers[count->GetField()] = int(*count);
    numbers[player.HasRate.GetField()] = int(player.HasRate);
    numbers[player.RemoveAds.GetField()] = int(player.RemoveAds);
    numbers["UserProgress"] = progress.mCurrentLevel;
    numbers["StarNumber"] = player.CollectStarNum;
    numbers["StarCount"] = progress.GetTotalStars();
    return numbers;
}

static std::string GetLifeTime() {
    return CloudData::GetInstance().ToServerTime(PlayerDataManager::GetInstance().GetInfiniteLifeEndTime().ToString());
}

void CloudSave::GrantPurchase(int commodity) {
    for (const CloudCount* const count : GetCounts()) CommonValues::Begin(count->GetField(), int(*count));
    CommonValues::Begin("LifeTime", GetLifeTime());
    onPurchased(commodity);
}

void CloudSave::AddUser() {
    ordered_json record{{"OsType", "android"}, {"FbName", GameInterfaceManager::GetInstance().GetFacebookName()}};
    record.update(GetNumbers());
    record["LifeTime"] = GetLifeTime();
    record["Level_StarCount"] = ordered_json::parse(ProgressManager::GetInstance().ExportCloudProgress());
    using Text = ordered_json::error_handler_t;
    CloudData::GetInstance().FirstAddUser(record.dump(-1, ' ', false, Text::replace));
}

namespace {

struct SavedRecord {
    std::map<std::string, int> numbers; // by the server's names
    std::string lifeTime, levels;

    void Take(const std::string& name, int number) { numbers[name] = std::clamp(number, 0, CommonValues::Most); }
    int GetLevel() const { return std::min(numbers.at("UserProgress"), ProgressManager::LevelCount); }
    int& Stars() { return numbers.at("StarNumber"); }
};

} // namespace

static std::optional<SavedRecord> ReadAnswer(const json& answer) {
    try {
        if (answer.is_discarded()) throw std::runtime_error("the server answers with something else than a record");
        if (answer.at("code") != 0) throw std::runtime_error("the server reports code " + answer["code"].dump());
        const json& user = answer.at("data");
        SavedRecord record;
        const ordered_json numbers = GetNumbers();
        for (const auto& [name, own] : numbers.items()) record.Take(name, user.at(name).get<int>());
        record.lifeTime = user.at("LifeTime").get<std::string>();
        for (const json& level : user.at("Level_StarCount")) record.levels += level.get<std::string>() + ';';
        return record;
    } catch (const std::exception& fault) { // json's own are among them
        LogError("CloudData:{}", fault.what());
        return {};
    }
}

static std::optional<SavedRecord> ReadText(const std::string& text) {
    const std::vector<std::string_view> fields = Split(text, '|');
    if (fields.size() < 10) return {};
    SavedRecord record;
    bool isWhole = fields.size() == 14;
    const ordered_json numbers = GetNumbers();
    for (std::size_t i = 0; const auto& [name, own] : numbers.items()) {
        const auto number = isWhole ? ParseInt(fields[i++]) : std::nullopt;
        isWhole = number.has_value();
        record.Take(name, number.value_or(0));
    }
    if (!isWhole) {
        LogError("RefreshProgress:the record is damaged, so nothing is taken from it");
        return {};
    }
    record.lifeTime = fields[12];
    record.levels = fields[13];
    return record;
}

static void Merge(SavedRecord& record) {
    ProgressManager& progress = ProgressManager::GetInstance();
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    PlayerData& player = players.GetPlayerData();
    const int reached = progress.mCurrentLevel, level = record.GetLevel();
    if (level > reached) // the player has opened the chests up to there on the other phone
        player.ProgressPrizeLevel = std::max(player.ProgressPrizeLevel, level - 1);
    progress.SetStars(level - 1, 1); // the level that the player has reached elsewhere opens here too
    players.MergeCloudInfiniteLifeTime(CloudData::GetInstance().ToPhoneTime(record.lifeTime));
    progress.MergeCloudProgress(record.levels);
    const auto saved = [&](const CloudCount& own) { return record.numbers.at(own.GetField()); };
    players.MergeCloudData({saved(player.Gold), saved(player.RandomPosRocket), saved(player.RandomPosBomb),
                            saved(player.RandomPosBall), saved(player.HammerNum), saved(player.CrossRocketNum),
                            saved(player.FerrisWheelNum), saved(player.HasRate), saved(player.RemoveAds),
                            record.Stars(), level});
    const bool hasJustWon = CurrentLevel::mMapFromLevel < CurrentLevel::mMapToLevel; // the map still shows his way
    if (!hasJustWon || progress.mCurrentLevel != reached) CurrentLevel::StandOnMap(progress.mCurrentLevel);
}

void CloudSave::RefreshProgress(const std::string& text) {
    auto record = ReadText(text);
    if (!record) return;
    PanelHelper::Open("RefreshUserDataWindow");
    Merge(*record);
    PlayerDataManager::GetInstance().mAc_Refresh();
}

// Each count becomes what the server has, and what was won and spent here since comes on top. Where the server doesn't
// know that yet, it is sent.
static void AddCounts(SavedRecord& record, bool isSameAccount) {
    for (CloudCount* const count : GetCounts()) {
        int& saved = record.numbers.at(count->GetField());
        const int sum = CommonValues::Add(count->GetField(), int(*count), saved, isSameAccount);
        if (sum != saved) count->Upload(sum);
        count->Restore(saved = sum);
    }
}

// Adds up unlimited lives. Where only one phone has changed their end, the later end is right anyway.
static void AddLives(std::string& savedEnd, bool isSameAccount) {
    const std::string ownEnd = GetLifeTime();
    const int longest = std::max(CommonValues::ToCount(ownEnd), CommonValues::ToCount(savedEnd));
    const int minutes = CommonValues::Add("LifeTime", ownEnd, savedEnd, isSameAccount);
    if (minutes <= longest) return;
    const std::string end = DateTime::Now().AddSeconds(std::int64_t{minutes} * 60).ToString();
    savedEnd = CloudData::GetInstance().ToServerTime(end);
    NativeBridge::UploadLifeTime(end);
}

bool CloudSave::Join(const json& answer, const std::string& user, bool isAfterLogin) {
    auto record = ReadAnswer(answer);
    if (!record) return false;
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    const auto look = [&] { return std::pair(GetNumbers(), players.HasInfiniteLives()); }; // as windows show it
    const auto before = look();

    const bool isSameAccount = CommonValues::PassTo(user);
    AddCounts(*record, isSameAccount);
    AddLives(record->lifeTime, isSameAccount);
    int &stars = players.GetPlayerData().CollectStarNum, &savedStars = record->Stars();
    stars = CommonValues::Add("StarNumber", stars, savedStars, isSameAccount);
    const bool hasOtherStars = stars != savedStars;
    savedStars = stars;

    const bool isAhead = record->GetLevel() > GetReachedLevel();
    const bool isOnMap = LevelManager::GetToScene() == SceneType::level_Main; // nobody plays below the curtain
    if (isOnMap && (isAfterLogin || isAhead)) PanelHelper::Open("RefreshUserDataWindow");
    Merge(*record);
    if (hasOtherStars) players.UploadProgress();
    if (look() != before) players.mAc_Refresh();
    return true;
}

// Readers of what comes from the game server, from the platform, and from the player's own disk.
#include "engine/base/Assets.h"
#include "engine/device/Store.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "game/app/InitDataManager.h"
#include "game/app/boot/LoadScene.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/LevelManager.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/windows/PanelHelper.h"
#include "game/platform/CloudData.h"
#include "game/platform/CloudSave.h"
#include "game/platform/GameInterfaceManager.h"
#include "game/platform/PurchaseContext.h"
#include "game/platform/local/LocalPlatform.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "tests/damage/Reader.h"

#include <nlohmann/json.hpp>

#include <bit>

using nlohmann::json;
using Examples = std::vector<std::string>;

namespace {

// The managers as a start makes them, without scenes.
class Game {
public:
    static Game& Get() {
        static Game* const game = new Game; // outlives the statics that it uses
        return *game;
    }

    void Start() { onStart(); }
    void StartAnew() {
        Store::Get().OpenInMemory();
        Start();
    }
    void CloseWindows() {
        for (const auto& [name, window] : PanelHelper::GetInstance()->mWindows)
            if (window && PanelHelper::IsShown(name)) PanelHelper::Close(name);
        world.Tick();
    }

    World world;

private:
    Game() {
        Template::LoadAll(Assets::GetTemplateFolder());
        Store::Get().OpenInMemory();
        platform.GetAnswers().video = platform.GetAnswers().purchase = LocalChoice::yes;
        Object& managers = world.GetRoot().AddChild("managers");
        managers.Add<InitDataManager>();
        managers.Add<LevelManager>();
        managers.Add<FeatureAndStrategyManager>();
        world.GetRoot().AddChild("windows").Add<PanelHelper>();
        LanguageManager::GetInstance().Load();
        Start();
    }

    LocalPlatform platform{world, json::object()};
};

// The first byte of what the server and the plug-in send chooses who gets it.
template <std::size_t count, class Receiver>
const Receiver& Choose(const Receiver (&receivers)[count], std::string_view bytes) {
    return receivers[unsigned(std::uint8_t(bytes[0])) % count];
}
std::string To(int receiver, const std::string& text) { return char(receiver) + text; }

Examples GetAnswers() {
    const json user{{"GoldCount", 500},
                    {"RandomProp1", 1},
                    {"RandomProp2", 1},
                    {"RandomProp3", 1},
                    {"GameProp1", 1},
                    {"GameProp2", 1},
                    {"GameProp3", 1},
                    {"HasRate", 0},
                    {"HasRemoveAds", 0},
                    {"UserProgress", 3},
                    {"StarNumber", 2},
                    {"StarCount", 5},
                    {"LifeTime", "2026-01-02 10:00:00"},
                    {"Level_StarCount", {"0,3,900", "1,2,800"}}};
    json blanks = user;
    blanks["LifeTime"] = std::string(50000, ' ');
    const json row{{"fbid", "7"}, {"fbname", "Ann"}, {"score", 3}, {"starcount", 4}};
    const json ranks{{"list", {row, row}}, {"rank", 2}};
    const auto answer = [](const json& data) { return json{{"code", 0}, {"data", data}}.dump(); };
    return {To(0, answer(user)),
            To(0, answer(blanks)),
            To(0, R"({"code":0,"data":[]})"),
            To(1, answer(ranks)),
            To(2, answer(ranks)),
            To(3, answer(ranks)),
            To(4, R"({"code":0,"status":true})"),
            To(5, R"({"status": true})")};
}

const Reader server("server", GetAnswers, [](std::string_view bytes) {
    static constexpr void (CloudData::*handlers[])(const HttpAnswer&) = {
        &CloudData::OnUserRead,    &CloudData::OnFriendsRanked, &CloudData::OnBellsRanked,
        &CloudData::OnStarsRanked, &CloudData::OnUserDeleted,   &CloudData::OnUserAdded};
    if (bytes.empty()) return;
    Game& game = Game::Get();
    game.StartAnew();
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    const int coins = player.Gold;
    (CloudData::GetInstance().*Choose(handlers, bytes))({"", std::string(bytes.substr(1))});
    Demand(player.Gold >= coins, "the server never takes coins away");
    game.CloseWindows();
    game.Start(); // what was taken over is read again
});

constexpr const char* methods[] = {
    "BuyCoinsOk_CallBack", "BuyCoinsCancel",   "BuyCoinsError",    "RestoreBuyOk",     "PlayVideoComplete",
    "UpdateCoins",         "UpdatePropsCount", "UserLogInSuccess", "DontEnterFirstLv", "ShowVideo_Num_Add",
    "SetCommodityInfo",    "RefreshProgress",  "ChaPing_Num_Add",  "AddUser",          "FaceBookPrize_CallBack"};

const Reader plugin(
    "plugin",
    [] {
        const char* const texts[] = {"33",
                                     "",
                                     "no",
                                     "",
                                     "",
                                     "500",
                                     "{1,2,3,4,5,6}",
                                     "true",
                                     "",
                                     "net",
                                     R"([{"id":1}])",
                                     "500|1|1|1|1|1|1|0|0|3|2|5|2026-01-02 10:00:00|0,3,900;1,2,800"};
        Examples examples;
        for (int i = 0; i < int(std::size(texts)); ++i) examples.push_back(To(i, texts[i]));
        return examples;
    },
    [](std::string_view bytes) {
        if (bytes.empty()) return;
        Game& game = Game::Get();
        game.StartAnew();
        GameInterfaceManager::GetInstance().Receive(Choose(methods, bytes), std::string(bytes.substr(1)));
        PurchaseContext::GetInstance().BuildContext();
        game.CloseWindows();
        game.Start();
    });

// Remote parameters: rules and texts that the platform hands out.
struct OneAnswer : Plugin {
    Value Call(std::string_view, const std::vector<Value>&) override { return text; }
    std::string text;
};
const Reader rules(
    "rules",
    [] {
        Examples examples{"7|Ann"};
        for (const char* file : {"FeatureInfo", "StrategiesInfo"}) {
            const json all = json::parse(ReadExamples("platform", file, 1).at(0));
            examples.push_back(json(all.begin(), all.begin() + 3).dump());
        }
        return examples;
    },
    [](std::string_view bytes) {
        Game& game = Game::Get();
        game.StartAnew();
        static OneAnswer platform;
        Plugin* const before = Plugin::Get();
        Plugin::Use(&platform);
        platform.text = bytes;
        FeatureAndStrategyManager& manager = *FeatureAndStrategyManager::GetInstance();
        manager.mFeatureData.clear();
        manager.mStrategiesData.clear();
        manager.LoadTemplates();
        manager.EvaluateStrategies();
        manager.GetDebugText();
        GameInterfaceManager::GetInstance().RefreshFacebookInfo();
        NativeBridge::GetCountry();
        Plugin::Use(before);
        game.world.Tick();
    });

const Reader store(
    "store",
    [] {
        const auto folder = WriteAsset("written/player.db", "").parent_path();
        Store written;
        written.Open(folder);
        written.SetInt("pimMap_KeyGold", 250);
        written.SetString("pimMap_KeyGameProgress", "3,2,1,");
        written.SetFloat("pimMap_KeyUserTotalCash", 0.99f);
        written.Commit();
        written.KeepCopy();
        return ReadExamples("written", "player.db.copy", 1);
    },
    [](std::string_view bytes) {
        Game& game = Game::Get();
        Store::Get().OpenInMemory();
        const auto folder = WriteAsset("player/player.db", "").parent_path();
        std::filesystem::remove_all(folder);
        WriteAsset("player/player.db", bytes);
        Demand(Store::Get().Open(folder), "a damaged file keeps nobody from playing");
        game.Start();
        Store::Get().SetInt("probe", 7);
        game.world.Tick();
        Demand(Store::Get().Open(folder) && Store::Get().GetInt("probe") == 7, "after damage the game saves again");
        Store::Get().OpenInMemory();
    });

// All keys that the game uses.
std::vector<std::string> FindKeys(Game& game) {
    game.StartAnew();
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    players.AddInfiniteLifeHours(1);
    players.SetPlayerInGame(true);
    ProgressManager::GetInstance().SetStars(3, 2);
    ProgressManager::GetInstance().SetScore(3, 2);
    ProgressManager::GetInstance().AddFailCount(2);
    FeatureAndStrategyManager::GetInstance()->EvaluateStrategies();
    std::vector<std::string> keys{"pimMap_KeyCurrentLanguageType"};
    for (const auto& [key, value] : Store::Get().mValues) keys.push_back(key);
    return keys;
}

// Stores values of any type: the number of a key, the type, the length, the value, and so on.
void StoreValues(const std::vector<std::string>& keys, std::string_view bytes) {
    Store& store = Store::Get();
    store.OpenInMemory();
    while (bytes.size() >= 3) {
        const std::string& key = keys[std::uint8_t(bytes[0]) % keys.size()];
        const int type = std::uint8_t(bytes[1]) % 4;
        const std::size_t length = std::min<std::size_t>(type < 2 ? 4 : std::uint8_t(bytes[2]), bytes.size() - 3);
        const std::string_view value = bytes.substr(3, length);
        std::uint32_t number = 0;
        value.copy(reinterpret_cast<char*>(&number), sizeof number);
        if (type == 0) store.SetInt(key, int(number));
        else if (type == 1) store.SetFloat(key, std::bit_cast<float>(number));
        else store.SetString(key, value);
        bytes.remove_prefix(3 + length);
    }
}

const Reader values(
    "values",
    [] {
        using namespace std::string_literals;
        return Examples{"\5\0\0\1\0\0\0\11\2\4abcd\24\2\23"s + "9999-12-31 23:59:59"};
    },
    [](std::string_view bytes) {
        Game& game = Game::Get();
        static const std::vector<std::string> keys = FindKeys(game);
        StoreValues(keys, bytes);
        game.Start();
        FeatureAndStrategyManager::GetInstance()->CheckNewDay();
        FeatureAndStrategyManager::GetInstance()->EvaluateStrategies();
        LanguageManager::GetInstance().Load();
        PlayerDataManager& players = PlayerDataManager::GetInstance();
        players.RegenerateLives();
        players.UseLife();
        players.AddInfiniteLifeHours(1);
        PurchaseContext::GetInstance().BuildContext();
        ProgressManager::GetInstance().AddFailCount(ProgressManager::GetInstance().mCurrentLevel);
        CloudSave::AddUser();
        game.world.Tick();
        game.Start();
    });

} // namespace

// What a developer's script can do with this game; see engine/developer/Driver.h.
#include "engine/Template.h"
#include "engine/World.h"
#include "engine/developer/Driver.h"
#include "game/app/LanguageManager.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/ProgressManager.h"

#include <algorithm>
#include <cstdlib>

using Words = DriverCommand::Words;

// Any template will do, in whatever scene is shown; so soon after the start there may be none yet. Scenes replace it.
static std::string OpenWindow(World& world, const Words& words) {
    const Template* const window = Template::Get(words[0]);
    if (!window) return "there is no template " + words[0];
    if (words[0].ends_with("Scene")) return world.GetScenes().Load(words[0]), "";
    for (int tick = 0; !PanelHelper::GetInstance(); ++tick) {
        if (tick == 60 * 60) return "there is no scene that could show it";
        world.Tick();
    }
    PanelHelper::GetInstance()->OpenWindow(window);
    return PanelHelper::IsShown(words[0]) ? "" : words[0] + " can't be shown";
}

static std::string CloseWindow(World& world, const Words& words) {
    if (!PanelHelper::IsShown(words[0])) return words[0] + " isn't shown";
    PanelHelper::Close(words[0]);
    world.Tick();
    return "";
}

static std::string SetLanguage(World&, const Words& words) {
    static constexpr const char* names[] = {"English", "SimplifiedChinese", "ChineseTraditional", "French",   "German",
                                            "Russian", "Italian",           "Spanish",            "Japanese", "Korean"};
    static_assert(std::size(names) == LanguageCount);
    const auto found = std::ranges::find(names, words[0]);
    if (found == std::end(names)) return "there is no language " + words[0];
    LanguageManager::GetInstance().SetCurrentLanguage(LanguageType(found - names));
    return "";
}

static int Number(const std::string& word) { return int(std::strtol(word.c_str(), nullptr, 10)); }

// As if the player had won all levels up to this one. The map shows it when it is opened the next time.
static std::string Win(World&, const Words& words) {
    ProgressManager& progress = ProgressManager::GetInstance();
    for (int index = Number(words[0]) - 1; index >= 0; --index)
        if (LevelInfo* const level = progress.GetLevel(index)) level->mStars = 3;
    progress.SetStars(0, 3); // which saves them all
    return "";
}

static std::string SetCoins(World&, const Words& words) {
    PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    player.Gold = Number(words[0]);
    PlayerDataManager::GetInstance().SetPlayerData(player);
    return "";
}

static std::string SetLives(World&, const Words& words) {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    players.GetPlayerData().Live = Number(words[0]);
    players.SetPlayerData(players.GetPlayerData());
    return "";
}

static const DriverCommand commands[] = {
    {"open", "WINDOW", &OpenWindow},
    {"close", "WINDOW", &CloseWindow},
    {"language", "LANGUAGE", &SetLanguage},
    {"win", "N", &Win},
    {"coins", "N", &SetCoins},
    {"lives", "N", &SetLives},
};

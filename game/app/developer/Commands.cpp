// Commands for scripts that need to know this game. engine/developer/Driver.h tells how scripts work.
#include "engine/host/Host.h"
#include "engine/picture/Canvas.h"
#include "engine/render/Png.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"
#include "engine/text/Text.h"
#include "game/app/developer/BadLooks.h"
#include "game/app/developer/GameCommand.h"
#include "game/app/developer/Stage.h"
#include "game/app/levels/ProgressManager.h"
#include "game/app/loading/SceneType.h"
#include "game/app/player/PlayerDataManager.h"
#include "game/app/screen/SafeAreaManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/app/windows/PanelHelper.h"

#include <algorithm>
#include <cstdlib>
#include <map>

using Words = DriverCommand::Words;

// Opens a template where the player is or, if that isn't possible, on the map.
static std::string OpenAnywhere(World& world, const Words& words) {
    if (OpenTemplate(world, words[0]).empty()) return "";
    OpenTemplate(world, GetTemplateName(SceneType::level_Main));
    for (int tick = 0; tick < 60; ++tick) world.Tick();
    return OpenTemplate(world, words[0]);
}

static std::string CloseWindow(World& world, const Words& words) {
    if (!PanelHelper::IsShown(words[0])) return words[0] + " isn't shown";
    PanelHelper::Close(words[0]);
    for (int tick = 0; tick < 30; ++tick) world.Tick(); // until the screen is bright again
    return "";
}

static std::string LookAt(World& world, const Words& words) {
    bool isSaved = true;
    const bool isShown = Stage(world, words[0], [&](Object& window) {
        isSaved = SavePng(words[1], Host::GetInstance().TakePicture());
        for (const std::string& fault : FindBadLooks(window)) fmt::print(stderr, "{}: {}\n", words[0], fault);
    });
    if (!isShown) fmt::print(stderr, "{} can't be shown\n", words[0]);
    return isSaved ? "" : words[1] + " can't be written";
}

static std::string SetLanguage(World&, const Words& words) {
    const auto found = std::ranges::find(Languages, words[0], &Language::name);
    if (found == std::end(Languages)) return "there is no language " + words[0];
    LanguageManager& languages = LanguageManager::GetInstance();
    languages.Load(); // before the start it doesn't know which one the player has chosen
    languages.SetCurrentLanguage(LanguageType(found - Languages));
    return "";
}

// Looks through all windows that can be shown here, in every language, for texts that nobody can read well.
static std::string CheckTexts(World& world, const Words&) {
    int faults = 0;
    for (const Language& language : Languages) {
        SetLanguage(world, {language.name});
        for (const auto& [name, made] : Template::GetAll()) {
            if (name.find("Window") == name.npos) continue;
            Stage(world, name, [&](Object& window) {
                for (const std::string& fault : FindBadLooks(window)) {
                    fmt::print("{} {}: {}\n", language.name, name, fault);
                    ++faults;
                }
            });
        }
    }
    return faults > 0 ? fmt::format("{} texts can't be read well", faults) : "";
}

static int Number(const std::string& word) { return int(std::strtol(word.c_str(), nullptr, 10)); }

// A number with a sign adds to the coins or takes some away.
static std::string SetCoins(World&, const Words& words) {
    PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    const bool hasSign = words[0].starts_with('+') || words[0].starts_with('-');
    player.Gold = std::max(0, Number(words[0]) + (hasSign ? int(player.Gold) : 0));
    PlayerDataManager::GetInstance().SetPlayerData(player);
    return "";
}

static std::string SetLives(World&, const Words& words) {
    PlayerDataManager& players = PlayerDataManager::GetInstance();
    players.GetPlayerData().Live = Number(words[0]);
    players.SetPlayerData(players.GetPlayerData());
    return "";
}

// The text that reads like this; of several, the one on top.
static Object* FindText(World& world, const std::string& label) {
    Object* found = nullptr;
    world.GetRoot().ForEach([&](Object& object) {
        const Text* const text = object.IsShown() ? object.Get<Text>() : nullptr;
        if (text && text->text == label) found = &object;
    });
    return found;
}

static std::string Press(World& world, const Words& words) {
    const Object* const label = FindText(world, words[0]);
    if (!label) return "nothing says " + words[0];
    const Vec2 point = label->ToCanvas();
    const Object* const top = world.GetRoot().HitTest(point);
    if (top && top->GetAbove<Canvas>() != label->GetAbove<Canvas>()) // each window has one
        return fmt::format("{} lies over {}", DriverCommand::GetPath(top), words[0]);
    if (DriverCommand::Tap(world, point)) return "";
    return words[0] + " takes no tap: it is no button, or has come up less than 0.7 s ago";
}

// Ends the script when a value isn't the expected one, or a window or text isn't shown or hidden as expected.
static std::string Expect(World& world, const Words& words) {
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    const ProgressManager& progress = ProgressManager::GetInstance();
    const std::map<std::string, int> values{{"level", progress.mCurrentLevel + 1},
                                            {"stars", progress.GetTotalStars()},
                                            {"coins", player.Gold},
                                            {"lives", player.Live},
                                            {"hammers", player.HammerNum}};
    const auto found = values.find(words[0]);
    if (found == values.end()) {
        if (words[1] != "shown" && words[1] != "hidden") return words[0] + " can only be shown or hidden";
        const bool isShown = PanelHelper::IsShown(words[0]) || FindText(world, words[0]);
        return isShown == (words[1] == "shown") ? "" : words[0] + " isn't " + words[1];
    }
    const std::string value = std::to_string(found->second);
    return value == words[1] ? "" : fmt::format("{} is {}, not {}", words[0], value, words[1]);
}

// Covers the edges of the screen, as a notch does, for all that opens from now on. In canvas units.
static std::string CoverEdges(World&, const Words& words) {
    SafeAreaManager::SetCovered(float(Number(words[0])), float(Number(words[1])));
    return "";
}

static const DriverCommand beforeTheStart[] = {
    {"language", "LANGUAGE", "chooses it, such as German", &SetLanguage},
    {"notch", "ABOVE BELOW", "covers the screen's edges", &CoverEdges},
};
static const GameCommand commands[] = {
    {"press", "LABEL", "taps the button that says so", &Press},
    {"expect", "WHAT VALUE", "ends unless it's so: coins 100", &Expect},
    {"open", "WINDOW", "opens a window or a scene", &OpenAnywhere},
    {"close", "WINDOW", "closes a window", &CloseWindow},
    {"look", "WINDOW FILE.png", "saves a picture of a window", &LookAt},
    {"texts", "", "finds texts that nobody can read", &CheckTexts},
    {"coins", "N", "sets the coins; +N adds some", &SetCoins},
    {"lives", "N", "sets the lives", &SetLives},
};

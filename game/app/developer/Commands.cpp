// What a developer's script can do with this game; see engine/developer/Driver.h.
#include "engine/Host.h"
#include "engine/Png.h"
#include "engine/Template.h"
#include "engine/Text.h"
#include "engine/World.h"
#include "engine/developer/Driver.h"
#include "game/app/BaseWindow.h"
#include "game/app/LanguageManager.h"
#include "game/app/Named.h"
#include "game/app/PanelHelper.h"
#include "game/app/PlayerDataManager.h"
#include "game/app/PointerListener.h"
#include "game/app/ProgressManager.h"
#include "game/app/developer/WindowSample.h"
#include "game/board/GamePlay.h"

#include <algorithm>
#include <cstdlib>
#include <map>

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
    const auto sample = WindowSample::GetAll().find(words[0]);
    PanelHelper::GetInstance()->OpenWindow(window, [&](Object& opened) {
        if (sample != WindowSample::GetAll().end()) sample->second(opened);
    });
    return PanelHelper::IsShown(words[0]) ? "" : words[0] + " can't be shown";
}

static std::string CloseWindow(World& world, const Words& words) {
    if (!PanelHelper::IsShown(words[0])) return words[0] + " isn't shown";
    PanelHelper::Close(words[0]);
    world.Tick();
    return "";
}

static Rect GetCanvasRect(const Object& object, const Rect& rect) {
    return {object.ToCanvas(rect.min), object.ToCanvas(rect.max)};
}

// Where its letters are, whatever room it has around them.
static Rect GetInk(const Text& text) {
    const Vec2 half = text.GetPreferredSize() * (0.5f * text.GetFittedSize() / text.fontSize);
    const Rect rect = text.GetObject().GetRect();
    const Vec2 middle = rect.Center(), most = rect.Size() * 0.5f, size{std::min(half.x, most.x), half.y * 0.8f};
    return GetCanvasRect(text.GetObject(), {middle - size, middle + size});
}

static bool IsWithin(const Object* object, const Object& above) {
    while (object && object != &above) object = object->GetParent();
    return object;
}

// Texts that have shrunk until nobody can read them on a phone, and sentences that run into a button.
static void TellBadTexts(Object& window) {
    static constexpr float smallest = 18;
    for (const Text* const text : window.GetAll<Text>()) {
        const float size = text->GetFittedSize() * text->GetObject().GetCanvasTransform().xAxis.Length();
        if (!text->GetObject().IsShown() || text->text.empty() || size <= 0) continue;
        if (size < smallest) fmt::print(stderr, "{}: only {:.0f} high is \"{}\"\n", window.name, size, text->text);
        if (!text->wraps) continue; // labels may lie on what they belong to
        const Rect ink = GetInk(*text);
        for (const PointerListener* const button : window.GetAll<PointerListener>()) {
            const Object& object = button->GetObject();
            const Rect place = GetCanvasRect(object, object.GetRect());
            const bool meets = ink.min.x < place.max.x && place.min.x < ink.max.x && ink.min.y < place.max.y &&
                               place.min.y < ink.max.y;
            if (meets && object.IsShown() && !IsWithin(&text->GetObject(), object) && place.Size().x < 600)
                fmt::print(stderr, "{}: into a button runs \"{}\"\n", window.name, text->text);
        }
    }
}

static void HidePopupsBut(const Object* shown) {
    for (const auto& window : PanelHelper::GetInstance()->GetObject().GetChildren()) {
        const BaseWindow* const base = window->Get<BaseWindow>();
        if (window.get() != shown && (!base || base->GetLayer() == WindowLayer::Popup)) window->SetActive(false);
    }
}

// For pages with many windows: one that can't be shown is only told of, and others are out of its way.
static std::string LookAt(World& world, const Words& words) {
    HidePopupsBut(nullptr);
    const std::string fault = OpenWindow(world, words);
    if (!fault.empty()) return fmt::print(stderr, "{}\n", fault), "";
    for (int tick = 0; tick < 90; ++tick) world.Tick();             // until it stands
    HidePopupsBut(PanelHelper::GetInstance()->GetWindow(words[0])); // where one was hidden, another may have come
    const bool isSaved = SavePng(words[1], Host::GetInstance().TakePicture());
    if (Object* const window = PanelHelper::GetInstance()->GetWindow(words[0])) TellBadTexts(*window);
    PanelHelper::GetInstance()->DestroyWindow(words[0]);
    return isSaved ? "" : words[1] + " can't be written";
}

static std::string SetLanguage(World&, const Words& words) {
    static constexpr const char* names[] = {
        "English", "SimplifiedChinese", "ChineseTraditional", "French", "German", "Russian",
        "Italian", "Spanish",           "Japanese",           "Korean"};
    static_assert(std::size(names) == LanguageCount);
    const auto found = std::ranges::find(names, words[0]);
    if (found == std::end(names)) return "there is no language " + words[0];
    LanguageManager::GetInstance().SetCurrentLanguage(LanguageType(found - names));
    return "";
}

static int Number(const std::string& word) { return int(std::strtol(word.c_str(), nullptr, 10)); }

// As if the player had won all levels up to this one, and none after. The map shows it when it is opened the next time.
static std::string Win(World&, const Words& words) {
    ProgressManager& progress = ProgressManager::GetInstance();
    for (int index = 0; LevelInfo* const level = progress.GetLevel(index); ++index)
        level->mStars = index < Number(words[0]) ? 3 : 0;
    progress.SetStars(-1, 0); // which saves them all
    GamePlay::mGameStatus.mMapFromLevel = GamePlay::mGameStatus.mMapToLevel = progress.mCurrentLevel;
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

// Taps what says so; of several, the one on top.
static std::string Press(World& world, const Words& words) {
    Object* found = nullptr;
    world.GetRoot().ForEach([&](Object& object) {
        const Text* const text = object.IsShown() ? object.Get<Text>() : nullptr;
        if (text && text->text == words[0]) found = &object;
    });
    if (!found) return "nothing says " + words[0];
    world.GetInput().Press(found->ToCanvas());
    world.Tick();
    world.GetInput().Release(found->ToCanvas());
    world.Tick();
    return "";
}

// Ends a run that went another way.
static std::string Expect(World&, const Words& words) {
    const PlayerData& player = PlayerDataManager::GetInstance().GetPlayerData();
    const ProgressManager& progress = ProgressManager::GetInstance();
    const std::map<std::string, int> values{{"level", progress.mCurrentLevel + 1},
                                            {"stars", progress.GetTotalStars()},
                                            {"coins", player.Gold},
                                            {"lives", player.Live},
                                            {"hammers", player.HammerNum}};
    const auto found = values.find(words[0]);
    if (found == values.end()) return PanelHelper::IsShown(words[0]) ? "" : words[0] + " isn't shown";
    const int wanted = Number(words[1]);
    return found->second == wanted ? "" : fmt::format("{} is {}, not {}", words[0], found->second, wanted);
}

// What others call by name: tell SeriesPushLvManager.AddLevelWin
static std::string TellNamed(World&, const Words& words) {
    const bool hasCount = !words[1].empty();
    if (!named::Find(words[0])) return "nobody is called " + words[0];
    hasCount ? Tell(words[0], Number(words[1])) : Tell(words[0]);
    return "";
}

static const DriverCommand commands[] = {
    {"press", "LABEL", &Press},
    {"tell", "NAME [NUMBER]", &TellNamed},
    {"expect", "WHAT VALUE", &Expect},
    {"open", "WINDOW", &OpenWindow},
    {"close", "WINDOW", &CloseWindow},
    {"look", "WINDOW FILE.png", &LookAt},
    {"language", "LANGUAGE", &SetLanguage},
    {"win", "N", &Win},
    {"coins", "N", &SetCoins},
    {"lives", "N", &SetLives},
};

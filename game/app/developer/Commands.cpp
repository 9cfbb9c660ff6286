// What a developer's script can do with this game; see engine/developer/Driver.h.
#include "engine/Template.h"
#include "engine/World.h"
#include "engine/developer/Driver.h"
#include "game/app/LanguageManager.h"
#include "game/app/PanelHelper.h"

#include <algorithm>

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

static std::string SetLanguage(World&, const Words& words) {
    static constexpr const char* names[] = {"English", "SimplifiedChinese", "ChineseTraditional", "French",   "German",
                                            "Russian", "Italian",           "Spanish",            "Japanese", "Korean"};
    static_assert(std::size(names) == LanguageCount);
    const auto found = std::ranges::find(names, words[0]);
    if (found == std::end(names)) return "there is no language " + words[0];
    LanguageManager::GetInstance().SetCurrentLanguage(LanguageType(found - names));
    return "";
}

static const DriverCommand commands[] = {
    {"open", "WINDOW", &OpenWindow},
    {"language", "LANGUAGE", &SetLanguage},
};

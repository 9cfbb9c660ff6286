// Starts the game.
#include "engine/device/Store.h"
#include "engine/host/Host.h"
#include "engine/host/Options.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/World.h"
#include "game/app/levels/LevelFiles.h"
#include "game/autoplay/PlayLevels.h"
#include "game/editor/tools/GameLevels.h"
#include "game/editor/tools/LevelTools.h"
#include "game/platform/local/LocalPlatform.h"

#include <algorithm>
#include <optional>
#include <string_view>

int main(int argc, char** argv) {
    if (argc > 1 && argv[1] == std::string_view("--tool")) return RunLevelTool(argc, argv);
    if (std::find(argv, argv + argc, std::string_view("--levels")) != argv + argc) return PlayLevels(argc, argv);
    char** const end = std::remove(argv + 1, argv + argc, std::string_view("--editor")); // wherever it stands
    const bool isEditor = end != argv + argc;
    argc = int(end - argv);
    const std::string uses = std::string(LevelToolUsage) + PlayLevelsUsage;
    Options::otherUses = uses.c_str();
    Host& host = Host::GetInstance();
    std::optional<LocalPlatform> platform;
    Pictures::GetInstance().Prepare({"boot", "boot_head", "bar_fill_big"}); // while the window opens
    return host.Run("Tile Blast", argc, argv, [&](World& world) {
        if (isEditor) {
            EditorModeSwitch::Enter(host.GetDataFolder());
            GameLevels::Follow();
        }
        platform.emplace(world);
        platform->GetAnswers().exit = [&host] { host.Quit(); };
        const bool mayPlay = Store::Get().GetFault() == Store::Fault::None;
        world.GetScenes().Load(mayPlay ? "LoadScene" : "StoreFaultScene");
    });
}

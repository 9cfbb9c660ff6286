// Starts the game.
#include "engine/Host.h"
#include "engine/Pictures.h"
#include "engine/Store.h"
#include "engine/World.h"
#include "game/autoplay/PlayLevels.h"
#include "game/platform/local/LocalPlatform.h"

#include <optional>
#include <string_view>

int main(int argc, char** argv) {
    if (argc > 1 && std::string_view(argv[1]) == "--levels") return PlayLevels(argc, argv);
    Host& host = Host::GetInstance();
    std::optional<LocalPlatform> platform;
    Pictures::GetInstance().Prepare({"boot", "logo", "panel"}); // while the window opens
    return host.Run("Tile Blast", argc, argv, [&](World& world) {
        platform.emplace(world);
        platform->GetAnswers().exit = [&host] { host.Quit(); };
        const bool mayPlay = Store::Get().GetFault() == Store::Fault::None;
        world.GetScenes().Load(mayPlay ? "LoadScene" : "StoreFaultScene");
    });
}

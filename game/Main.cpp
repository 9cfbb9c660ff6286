// Starts the game.
#include "engine/Host.h"
#include "engine/World.h"
#include "game/platform/local/LocalPlatform.h"

#include <optional>

int main(int argc, char** argv) {
    Host& host = Host::GetInstance();
    std::optional<LocalPlatform> platform;
    return host.Run("Tile Blast", argc, argv, [&](World& world) {
        platform.emplace(world);
        platform->GetAnswers().exit = [&host] { host.Quit(); };
        world.GetScenes().Load("LoadScene");
    });
}

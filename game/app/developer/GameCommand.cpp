#include "game/app/developer/GameCommand.h"

#include "engine/scene/World.h"
#include "game/app/loading/SceneType.h"
#include "game/app/windows/PanelHelper.h"

// The first scene that can show windows is made behind that of the start, which fades away over it.
static bool WaitForStart(World& world) {
    const auto hasStarted = [&] {
        return PanelHelper::GetInstance() && !world.GetScenes().Get(GetTemplateName(SceneType::level_Init));
    };
    if (hasStarted()) return true;
    for (int tick = 0; tick < 60 * 60 && !hasStarted(); ++tick) world.Tick();
    for (int tick = 0; tick < 60; ++tick) world.Tick();
    return hasStarted();
}

GameCommand::GameCommand(const std::string& name, const std::string& form, const std::string& does, Action action)
    : DriverCommand(name, form, does, [action = std::move(action)](World& world, const Words& words) {
          return WaitForStart(world) ? action(world, words) : "the game hasn't started";
      }) {}

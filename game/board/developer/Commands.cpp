// Script commands for boards. game/board/level/LevelText.h tells how a level is drawn as text.
#include "engine/base/File.h"
#include "engine/scene/World.h"
#include "game/app/developer/GameCommand.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"

// The scene begins with the player's own level, which may not have been made yet, and shows its goals.
static void OpenScene(World& world) {
    const Handler refused(onLevelRefused, [] {});
    if (!GamePlay::GetInstance()) world.GetScenes().Load("GameScene");
    for (int ticks = 0; !GamePlay::GetInstance() && ticks < 600; ++ticks) world.Tick();
    for (int ticks = 0; ticks < 60 || PanelHelper::IsShown("MissionTargetWindow"); ++ticks) world.Tick();
    PanelHelper::Open("GameWindow");
}

static std::string PlayBoard(World& world, const DriverCommand::Words& words) {
    const std::optional<std::string> drawing = ReadFile(words[0]);
    std::string fault = "the file can't be read";
    const std::optional<LevelFile> level = drawing ? ReadLevelText(*drawing, fault) : std::nullopt;
    if (!level) return fault;
    if (!GamePlay::GetInstance() || PanelHelper::IsShown("MissionTargetWindow")) OpenScene(world);
    GamePlay::GetInstance()->LoadLevel(*level);
    GamePlay::GetInstance()->PlayBoardEntry();
    return fault;
}

static std::string TapCell(World&, const DriverCommand::Words& words) {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    game->TapCell({game->mBorder.mMinX + std::stoi(words[0]), game->mBorder.mMinY + std::stoi(words[1])});
    return "";
}

static const GameCommand onBoard[] = {
    {"board", "FILE", "plays a level drawn as text", &PlayBoard},
    {"cell", "X Y", "taps a cell of the board", &TapCell},
};

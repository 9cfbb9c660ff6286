// Looking at boards: `board FILE` plays a level that is drawn as text (game/board/LevelText.h), `cell X Y` taps it.
#include "engine/Canvas.h"
#include "engine/World.h"
#include "engine/developer/Driver.h"
#include "game/board/GamePlay.h"
#include "game/board/LevelText.h"

#include <fstream>
#include <iterator>

// Without the game's scene the board stands alone.
static GamePlay& GetBoard(World& world) {
    if (GamePlay* const running = GamePlay::GetInstance()) return *running;
    Object& scene = world.GetRoot().AddChild("board");
    scene.Add<Canvas>();
    scene.scale = {100, 100};
    return scene.AddChild("GamePlay").Add<GamePlay>();
}

static const DriverCommand board("board", "FILE", [](World& world, const DriverCommand::Words& words) {
    std::ifstream file(words[0]);
    const std::string drawing{std::istreambuf_iterator<char>(file), {}};
    std::string fault;
    const std::optional<LevelFile> level = ReadLevelText(drawing, fault);
    if (level) GetBoard(world).LoadLevel(*level);
    return fault;
});

static const DriverCommand cell("cell", "X Y", [](World&, const DriverCommand::Words& words) -> std::string {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    game->TapCell({game->mBorder.mMinX + std::stoi(words[0]), game->mBorder.mMinY + std::stoi(words[1])});
    return "";
});

// Looking at boards: `board FILE` plays a level that is drawn as text (game/board/LevelText.h), `cell X Y` taps it.
#include "engine/File.h"
#include "engine/World.h"
#include "engine/developer/Driver.h"
#include "game/app/LanguageManager.h"
#include "game/app/PanelHelper.h"
#include "game/app/ProgressManager.h"
#include "game/app/boot/StartOrder.h"
#include "game/board/GamePlay.h"
#include "game/board/LevelText.h"

// A script may be faster than the start of the game.
static void LoadManagers() {
    if (ProgressManager::GetInstance().GetLevel(0)) return;
    LanguageManager::GetInstance().Load();
    TellAll(StartOrder);
}

// The scene begins with the player's own level, which may not have been made yet, and shows its goals.
static void OpenScene(World& world) {
    static const Entry refused("GamePlay.OnLevelRefused", [] {});
    LoadManagers();
    world.GetScenes().Load("GameScene");
    for (int ticks = 0; !GamePlay::GetInstance() && ticks < 600; ++ticks) world.Tick();
    for (int ticks = 0; ticks < 60 || PanelHelper::IsShown("MissionTargetWindow"); ++ticks) world.Tick();
    PanelHelper::Open("GameWindow");
}

static const DriverCommand board("board", "FILE", [](World& world, const DriverCommand::Words& words) {
    const std::optional<std::string> drawing = ReadFile(words[0]);
    std::string fault = "the file can't be read";
    const std::optional<LevelFile> level = drawing ? ReadLevelText(*drawing, fault) : std::nullopt;
    if (!level) return fault;
    if (!GamePlay::GetInstance()) OpenScene(world);
    GamePlay::GetInstance()->LoadLevel(*level);
    GamePlay::GetInstance()->PlayBoardEntry();
    TellGame("GameWindow.RefreshTexts");
    return fault;
});

static const DriverCommand cell("cell", "X Y", [](World&, const DriverCommand::Words& words) -> std::string {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    game->TapCell({game->mBorder.mMinX + std::stoi(words[0]), game->mBorder.mMinY + std::stoi(words[1])});
    return "";
});

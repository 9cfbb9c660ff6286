// Script commands for boards: `board FILE` plays a level that is drawn as text (game/board/level/LevelText.h),
// `cell X Y` taps it, and `grid` prints what lies on it now, numbered as `cell` counts.
#include "engine/base/File.h"
#include "engine/scene/World.h"
#include "game/app/developer/GameCommand.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"
#include "game/board/level/LevelText.h"
#include "game/board/records/ItemTraits.h"

#include <fmt/format.h>

// The scene begins with the player's own level, which may not have been made yet, and shows its goals.
static void OpenScene(World& world) {
    static const Entry refused("GamePlay.OnLevelRefused", [] {});
    if (!GamePlay::GetInstance()) world.GetScenes().Load("GameScene");
    for (int ticks = 0; !GamePlay::GetInstance() && ticks < 600; ++ticks) world.Tick();
    for (int ticks = 0; ticks < 60 || PanelHelper::IsShown("MissionTargetWindow"); ++ticks) world.Tick();
    PanelHelper::Open("GameWindow");
}

static const GameCommand board("board", "FILE", [](World& world, const DriverCommand::Words& words) {
    const std::optional<std::string> drawing = ReadFile(words[0]);
    std::string fault = "the file can't be read";
    const std::optional<LevelFile> level = drawing ? ReadLevelText(*drawing, fault) : std::nullopt;
    if (!level) return fault;
    if (!GamePlay::GetInstance() || PanelHelper::IsShown("MissionTargetWindow")) OpenScene(world);
    GamePlay::GetInstance()->LoadLevel(*level);
    GamePlay::GetInstance()->PlayBoardEntry();
    TellGame("GameWindow.RefreshTexts");
    return fault;
});

static const GameCommand cell("cell", "X Y", [](World&, const DriverCommand::Words& words) -> std::string {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    game->TapCell({game->mBorder.mMinX + std::stoi(words[0]), game->mBorder.mMinY + std::stoi(words[1])});
    return "";
});

// A letter for a cube, "rocket|" for a rocket that flies up and down, "box2" for a crate of two layers.
static std::string Describe(const GamePlay& game, const CellData& cell) {
    const ItemData* const item = game.GetItemData(cell.mItemIndex);
    std::string word = cell.IsCovered() ? "#" : cell.mChains > 0 ? "&" : "";
    if (!item) return word + ".";
    const std::string color(GetName(item->mColor));
    if (item->mItemType == EItemType::cube) return word + color.substr(0, 1);
    word += std::string(GetName(item->mItemType)).substr(0, 6);
    if (item->mItemType == EItemType::rocket) word += item->mRocketType == ERocketType::vertical ? "|" : "-";
    if (IsRealColor(item->mColor)) word += ":" + color.substr(0, 1);
    if (item->mItemType == EItemType::timeBomb) word += std::to_string(item->mTimer);
    return item->mLevel > 1 ? word + std::to_string(item->mLevel) : word;
}

static const GameCommand grid("grid", "", [](World&, const DriverCommand::Words&) -> std::string {
    GamePlay* const game = GamePlay::GetInstance();
    if (!game) return "there is no board";
    const BoardBorder& border = game->mBorder;
    for (int y = border.mMaxY; y >= border.mMinY; --y) {
        fmt::print("{:2} ", y - border.mMinY);
        for (int x = border.mMinX; x <= border.mMaxX; ++x) {
            const CellData* const cell = game->GetCell(x, y);
            fmt::print(" {:8}", cell ? Describe(*game, *cell) : "");
        }
        fmt::print("\n");
    }
    const GameStatus& status = GamePlay::mGameStatus;
    fmt::print("moves {}", status.mMoveLimit - status.mMovesUsed);
    for (const LevelTarget& target : game->mTargetList)
        fmt::print(", {} {}/{}", GetName(target.mItemType), target.mCount, target.mRequired);
    fmt::print("\n");
    return "";
});

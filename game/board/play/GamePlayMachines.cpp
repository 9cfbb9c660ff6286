// What a removed piece leaves behind, and what it sets off around it.
#include "engine/base/Choose.h"
#include "game/board/GamePlay.h"
#include "game/board/play/effects/ChainExplosionEffect.h"
#include "game/board/play/effects/GrassMissileElement.h"
#include "game/board/play/effects/RocketBoxLauncher.h"
#include "game/board/play/overlays/BallLauncherWindow.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

// Picks by kind what follows the removal of a piece; RemoveHitElement calls it as its last step.
// Some kinds put a booster on the freed cell or start an effect there, others hand bubbles, balls
// or missiles to their overlay windows. The two bursts share GetBurstCells to find their targets.
// Walls work through mWallHitThisMove, which keeps a wall that a chain has taken from starting a
// chain of its own.
void GamePlay::LeaveBehind(const ItemData& item) {
    using enum EItemType;
    const int x = item.mX, y = item.mY;
    const Vec2 centre = item.GetLocalPosition();
    switch (item.mItemType) {
        case propBox: LeaveAnyBooster(x, y); break;
        case rocketBox: AddEffect<RocketBoxLauncher>("mRocketBoxLauncher", centre).Play(x, y); break;
        case bubbleContainer:
            for (int i = 0; i < 5; ++i) BubbleCannonWindow::GetInstance().ReleaseBubble(centre);
            break;
        case ball_basket:
            for (int i = 0; i < 2; ++i) BallLauncherWindow::GetInstance().LaunchBall(centre);
            break;
        case bubbleBox_2_2: BurstBubbleBox(x, y, centre); break;
        case grass_generator: BurstGrassGenerator(x, y, centre); break;
        case virus: mGameStatus.mVirusHitThisMove = true; break;
        case cementWall:
            if (!item.mWallHitThisMove) StartWallChain(item.mIndex, x, y);
            break;
        default: break;
    }
}

void GamePlay::LeaveAnyBooster(int x, int y) {
    using enum EItemType;
    static constexpr EItemType boosters[] = {rocket, bomb, colorBall};
    const EItemType kind = ChooseFrom(boosters, mRandom);
    // Only a colorBall needs a colour of its own; the other two are made with none.
    CreateBooster(kind, kind == colorBall ? ChooseDropColor() : EColorType::none, x, y, true);
}

// The cells of a square where a burst may leave something: no large pieces, and no machines that throw things.
static std::vector<CellPos> GetBurstCells(const Board& board, int fromX, int fromY, int size, int CellData::*cover) {
    std::vector<CellPos> cells;
    for (int y = fromY; y < fromY + size; ++y)
        for (int x = fromX; x < fromX + size; ++x) {
            const CellData* const cell = board.GetCell(x, y);
            // Places off the board give null and drop out, so a burst at the edge simply has fewer
            // targets. Cells that already have the cover are left out too.
            if (!cell || cell->*cover > 0) continue;
            const ItemData* const item = board.GetItemData(cell->mItemIndex);
            if (!item || (item->mSize == 1 && !GamePlay::ThrowsThings(item->mItemType))) cells.push_back({x, y});
        }
    return cells;
}

void GamePlay::BurstBubbleBox(int x, int y, Vec2 from) {
    // The square runs from x - 1 to x + 2: for a corner at 3, 5 it takes columns 2 to 5 and rows 4
    // to 7. That is a margin of one cell around a piece two cells wide.
    BubbleCannonWindow::GetInstance().LaunchMissiles(GetBurstCells(*this, x - 1, y - 1, 4, &CellData::mBubble), from);
}

void GamePlay::BurstGrassGenerator(int x, int y, Vec2 from) {
    // Here the square is the cell itself and the eight around it.
    for (const CellPos cell : GetBurstCells(*this, x - 1, y - 1, 3, &CellData::mGrass))
        AddEffect<GrassMissileElement>("mEffect_Grass_Generate", from).FlyTo(cell.mX, cell.mY);
}

// A wall that breaks takes with it all that hang together with it, from neighbour to neighbour.
void GamePlay::StartWallChain(int index, int x, int y) {
    const auto holds = [&](const std::vector<int>& group) { return std::ranges::find(group, index) != group.end(); };
    const auto group = std::ranges::find_if(mCementWallGroups, holds);
    // A wall that belongs to no group breaks alone.
    if (group == mCementWallGroups.end()) return;
    std::vector<CellPos> cells{{x, y}};
    for (const int part : *group) {
        ItemData* const wall = GetItemData(part);
        // Walls that are gone or already taken in this move are passed over, so two breaks in one
        // group don't list a wall twice.
        if (!wall || wall->mWallHitThisMove) continue;
        // Marked before the effect starts: when the chain later breaks this wall, LeaveBehind sees
        // the mark and starts nothing.
        wall->mWallHitThisMove = true;
        cells.push_back({wall->mX, wall->mY});
    }
    AddEffect<ChainExplosionEffect>("", GetCentre(x, y)).Play(cells, {x, y});
}

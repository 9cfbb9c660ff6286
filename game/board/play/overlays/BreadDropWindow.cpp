// While a bread flies, its cell is reserved on the board, so the board is not at rest and other breads wait.
#include "game/board/play/overlays/BreadDropWindow.h"

#include "game/board/GamePlay.h"

#include <algorithm>

void BreadDropWindow::QueueBread(Vec2 from, int machineIndex) { mPending.push_back({from, machineIndex}); }

bool BreadDropWindow::HasPendingBread(int machineIndex) const {
    return std::ranges::find(mPending, machineIndex, &Bread::machineIndex) != mPending.end();
}

void BreadDropWindow::Clear() {
    BoardOverlay::Clear();
    mPending.clear();
}

// The last bread flies first. Where no cube is free, the others wait.
void BreadDropWindow::OnLateUpdate() {
    if (mPending.empty() || GamePlay::mGameStatus.mColorBallComboCount > 0 || !Game().IsBoardIdle()) return;
    const std::vector<CellPos> cubes = GetCells(Game().GetElementsOfKind(EItemType::cube, false, false, false));
    while (!mPending.empty()) {
        const std::optional<CellPos> cell = TakeTarget(cubes);
        if (!cell) return;
        const Bread bread = mPending.back();
        mPending.pop_back();
        Drop(bread, *cell);
    }
}

void BreadDropWindow::Drop(const Bread& drop, CellPos cell) {
    Object& bread = AddFlying("bread", ToFlightSpace(drop.from));
    const Vec2 from = bread.position, to = ToFlightSpace(cell);
    ++mFlying;
    Game().ReserveCells({cell});
    Game().RefreshElementView(drop.machineIndex);
    FlyToCell(bread, {(from.x + to.x) / 2, std::max(from.y, to.y) + 400}, cell, 1);
    if (GamePlay::hasLooks) RotateTo(&bread, 360, 0.25f, Ease::Linear).Loop();
}

void BreadDropWindow::Land(CellPos cell) {
    Game().DropBreadAt(cell.mX, cell.mY);
    Game().ReserveCells({cell}, true);
}

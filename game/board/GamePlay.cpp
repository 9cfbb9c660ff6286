#include "game/board/GamePlay.h"

#include <algorithm>

// Each step looks for itself whether the gates let it work.
void GamePlay::RunFrame() {
    ++mFrame;
    HandleInput();
    FallAndRefill();
    UpdateGroups(true);
    UpdateAfterMove();
    CheckLevelEnd();
    RemoveFinishedGroups();
}

void GamePlay::EndEffect() { mGameStatus.mBusyCount = std::max(0, mGameStatus.mBusyCount - 1); }
void GamePlay::EndEndHold() { mGameStatus.mEndHoldCount = std::max(0, mGameStatus.mEndHoldCount - 1); }
void GamePlay::EndInputLock() { mGameStatus.mInputLockCount = std::max(0, mGameStatus.mInputLockCount - 1); }

// These calls end by themselves when the board is cleared.
void GamePlay::EndEffectAfter(float seconds) { CallLater(seconds, {this, &GamePlay::EndEffect}); }
void GamePlay::UnlockBoardAfter(float seconds) {
    CallLater(seconds, {this, [] { mGameStatus.mBoardLocked = false; }});
}
void GamePlay::LockBoardFor(float seconds) {
    mGameStatus.mBoardLocked = true;
    UnlockBoardAfter(seconds);
}

bool GamePlay::IsBoardIdle() const {
    bool isIdle = true;
    ForEachItem([&](const ItemData& item) { isIdle &= !item.mIsMoving; });
    ForEachCell([&](const CellData& cell) { isIdle &= cell.mReserveCount <= 0; });
    return isIdle;
}

void GamePlay::ReserveCells(const std::vector<CellPos>& cells, bool release) {
    for (const CellPos place : cells)
        if (CellData* const cell = GetCell(place))
            cell->mReserveCount = std::max(0, cell->mReserveCount + (release ? -1 : 1));
}

void GamePlay::BlockCells(const std::vector<CellPos>& cells, bool release) {
    for (const CellPos place : cells)
        if (CellData* const cell = GetCell(place))
            cell->mBlockCount = std::max(0, cell->mBlockCount + (release ? -1 : 1));
}

bool GamePlay::IsBooster(EItemType kind) {
    return kind == EItemType::rocket || kind == EItemType::bomb || kind == EItemType::colorBall;
}

EDir GamePlay::GetDirection(CellPos from, CellPos to) {
    if (to.mX != from.mX) return to.mX < from.mX ? EDir::left : EDir::right;
    if (to.mY != from.mY) return to.mY < from.mY ? EDir::down : EDir::up;
    return EDir::none;
}

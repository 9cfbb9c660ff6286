// Gates that an effect took in an earlier level are gone with that level: it has nothing to give back.
#include "game/board/play/TurnHold.h"

#include "game/board/GamePlay.h"

#include <utility>

// Holds gates of the board for one owner, with a flag for each, so that a Begin counts once and an
// End without its Begin does nothing. Every call asks this function first: when the level run has
// changed, it forgets all flags and cells without touching the new level's counters. It is false
// when there is no board, so callers use GetInstance only after it.
bool TurnHold::IsFromThisLevel() {
    const GamePlay* const game = GamePlay::GetInstance();
    const int run = game ? game->GetLevelRun() : -1;
    if (run != mLevelRun) {
        mLevelRun = run;
        mIsBusy = mIsInputLocked = mIsColorBallCombo = mHoldsEnd = false;
        mCells.clear();
    }
    return game;
}

void TurnHold::BeginEffect() {
    // The level check must stand first: it clears old flags before exchange reads this one.
    if (IsFromThisLevel() && !std::exchange(mIsBusy, true)) GamePlay::GetInstance()->BeginEffect();
}
void TurnHold::EndEffect() {
    if (IsFromThisLevel() && std::exchange(mIsBusy, false)) GamePlay::GetInstance()->EndEffect();
}
void TurnHold::BeginInputLock() {
    if (IsFromThisLevel() && !std::exchange(mIsInputLocked, true)) GamePlay::GetInstance()->BeginInputLock();
}
void TurnHold::EndInputLock() {
    if (IsFromThisLevel() && std::exchange(mIsInputLocked, false)) GamePlay::GetInstance()->EndInputLock();
}
void TurnHold::BeginColorBallCombo() {
    if (IsFromThisLevel() && !std::exchange(mIsColorBallCombo, true)) ++GamePlay::mGameStatus.mColorBallComboCount;
}
void TurnHold::EndColorBallCombo() {
    if (IsFromThisLevel() && std::exchange(mIsColorBallCombo, false)) --GamePlay::mGameStatus.mColorBallComboCount;
}
void TurnHold::BeginEndHold() {
    if (IsFromThisLevel() && !std::exchange(mHoldsEnd, true)) GamePlay::GetInstance()->BeginEndHold();
}
void TurnHold::EndEndHold() {
    if (IsFromThisLevel() && std::exchange(mHoldsEnd, false)) GamePlay::GetInstance()->EndEndHold();
}

void TurnHold::ReserveCells(std::vector<CellPos> cells) {
    // A new reservation replaces the old one, so the former cells are freed first.
    ReleaseCells();
    if (!IsFromThisLevel()) return;
    mCells = std::move(cells);
    GamePlay::GetInstance()->ReserveCells(mCells);
}
void TurnHold::ReleaseCells() {
    // The list is emptied as it is handed back, so a second release has no cells left to free.
    if (IsFromThisLevel()) GamePlay::GetInstance()->ReserveCells(std::exchange(mCells, {}), true);
}

void TurnHold::ReleaseAll() {
    EndEffect();
    EndInputLock();
    EndColorBallCombo();
    EndEndHold();
    ReleaseCells();
}

// Keeps up gates of the board for an effect (see GamePlay.h). They are given back when the effect lets go or ends,
// whichever way it ends; so no counter stays up behind a runner whose board was cleared. Taking what is already held
// does nothing.
#pragma once

#include "game/board/records/CellPos.h"

#include <vector>

class TurnHold {
public:
    TurnHold() = default;
    TurnHold(const TurnHold&) = delete;
    TurnHold& operator=(const TurnHold&) = delete;
    ~TurnHold() { ReleaseAll(); }

    void BeginEffect();
    void EndEffect();
    void BeginInputLock();
    void EndInputLock();
    void BeginColorBallCombo(); // breads wait
    void EndColorBallCombo();
    void BeginEndHold(); // only the end check waits
    void EndEndHold();
    void ReserveCells(std::vector<CellPos> cells); // nothing falls in, and the board isn't idle
    void ReleaseCells();
    void ReleaseAll();

private:
    bool IsFromThisLevel();

    int mLevelRun = 0;
    bool mIsBusy = false, mIsInputLocked = false, mIsColorBallCombo = false, mHoldsEnd = false;
    std::vector<CellPos> mCells;
};

// Shuffles a board without a group to tap: its free cubes change places until there is one.
#include "engine/base/Choose.h"
#include "game/app/GameLog.h"
#include "game/app/windows/PanelHelper.h"
#include "game/board/GamePlay.h"

static constexpr int mostTries = 10;

void GamePlay::Shuffle() {
    GameStatus& status = mGameStatus;
    if (status.mBusyCount > 0 || status.mInputLockCount > 0 || status.mMovesUsed == status.mLastShuffleMove ||
        !IsBoardIdle() || PanelHelper::IsShown("StartPropWindow") || HasTapGroup(*this))
        return;
    ++status.mShuffleCount;
    const std::vector<ItemData*> cubes = GetElementsOfKind(EItemType::cube, true, false, false);
    bool hasGroup = false;
    for (int tries = 0; tries < mostTries && !hasGroup; ++tries) {
        std::vector<CellPos> cells;
        for (const ItemData* const cube : cubes) cells.push_back({cube->mX, cube->mY});
        for (ItemData* const cube : cubes) PlaceAt(*cube, TakeFrom(cells, mRandom));
        hasGroup = HasTapGroup(*this);
        if (hasGroup) GameLog::Log("仅在编辑器上输出，洗牌，重复次数：{}", tries + 1);
    }
    if (!hasGroup) {
        status.mLastShuffleMove = status.mMovesUsed; // no more tries before the next move or tool
        GameLog::Log("仅在编辑器上输出，洗牌失败：{}", mostTries - 1);
    }
    LockBoardFor(1.2f);
    for (const ItemData* const cube : cubes)
        if (ItemElement* const view = GetItemView(cube->mIndex)) view->PlayShuffleMove();
}

// What tools, missiles and machines do to single cells.
#include "game/app/GameLog.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemKinds.h"

#include <limits>

void GamePlay::PopBubble(int x, int y) {
    CellData* const cell = GetCell(x, y);
    if (!cell || cell->mBubble <= 0) return;
    cell->mBubble = 0;
    PlayDestroyEffect(EItemType::bubble, EColorType::none, 1, x, y, 0);
    RefreshCellView(*cell);
    CountCover(EItemType::bubble);
    mGameStatus.mScore += 20;
    PlaySound("sound_bubble_destroy");
}

void GamePlay::AddBubbleAt(int x, int y, bool raiseTarget) {
    CellData* const cell = GetCell(x, y);
    if (!cell || cell->mBubble > 0) return;
    cell->mBubble = 1;
    RefreshCellView(*cell);
    if (raiseTarget) IncreaseTargetCount(EItemType::bubble);
}

void GamePlay::AddGrassAt(int x, int y, bool raiseTarget) {
    CellData* const cell = GetCell(x, y);
    if (!cell || cell->mGrass > 0) return;
    cell->mGrass = 1;
    RefreshCellView(*cell);
    if (raiseTarget) IncreaseTargetCount(EItemType::grass);
}

// Removes a piece whose place something else takes. It counts as if it had been cleared, unless it only makes room.
void GamePlay::TakeAway(ItemData& item, bool count) {
    PlayDestroyEffect(item.mItemType, item.mColor, item.mSize, item.mX, item.mY, 0);
    if (count) {
        CountTarget(item);
        ChargeBigRocket(item.mColor, item.GetLocalPosition());
    }
    PopBubble(item.mX, item.mY);
    mGameStatus.mScore += item.mScoreValue;
    RemoveElement(item);
}

void GamePlay::ReplaceCubeWith(int x, int y, EItemType kind) {
    using enum EItemType;
    if (!GetCell(x, y)) return;
    if (ItemData* const item = GetItemAt(x, y)) {
        if (item->mItemType != cube) {
            if (kind == balloon) GameLog::Log("仅在编辑器上输出，创建 气球 失败");
            if (kind == ball) {
                DecreaseTargetCount(ball);
                GameLog::Log("仅在编辑器上输出，创建球失败，对应的，游戏目标数量 -1");
            }
            return;
        }
        TakeAway(*item, true);
    }
    CreateBooster(kind, EColorType::none, x, y, false);
}

void GamePlay::DropBreadAt(int x, int y) {
    if (!GetCell(x, y)) return;
    if (ItemData* const item = GetItemAt(x, y)) TakeAway(*item, true);
    CreateBooster(EItemType::bread, EColorType::none, x, y, false);
}

int GamePlay::ReplaceCellContent(int x, int y, EItemType kind, EColorType color, bool canGroup, bool count) {
    using enum EItemType;
    CellData* const cell = GetCell(x, y);
    if (!cell) return -1;
    if (cell->mChains > 0) { // clearing only wears them down, but what is placed breaks them
        WearCover(*cell, chains, cell->mChains, kind == none ? 1 : std::numeric_limits<int>::max());
        if (kind == none) return -1;
    }
    if (ItemData* const item = GetItemData(cell->mItemIndex)) {
        if (item->mIsMoving) return -1;
        if (count && item->mHasBell) onBellTaken(item->mX, item->mY);
        TakeAway(*item, count);
    }
    if (kind != none) return CreateBooster(kind, color, x, y, canGroup);
    HitNeighbours(x, y, color);
    return -1;
}

void GamePlay::SpawnVirus(int x, int y) {
    ItemData item = CreateDefaultItem(EItemType::virus);
    item.mX = x;
    item.mY = y;
    item.mLevel = 1;
    item.mHitGuardFrame = mFrame; // it takes no hit in the frame in which it arises
    PutOnPath(item);
    AddElement(std::move(item), GetCorner(x, y));
}

void GamePlay::RemoveElementAt(int x, int y) {
    ItemData* const item = GetItemAt(x, y);
    if (!item) return;
    PlayDestroyEffect(item->mItemType, item->mColor, item->mSize, x, y, 0);
    CountTarget(*item);
    PopBubble(x, y);
    mGameStatus.mScore += item->mScoreValue;
    RemoveElement(*item);
}

void GamePlay::AddHitCount(int index) {
    if (ItemData* const item = GetItemData(index)) ++item->mHitCount;
    RefreshElementView(index);
}

void GamePlay::HighlightCube(int x, int y) {
    const CellData* const cell = GetCell(x, y);
    if (!cell || cell->mChains > 0) return;
    if (ItemElement* const view = GetItemView(cell->mItemIndex)) view->PlayWiggleLoop();
}

// Hits a ring of cells. Big blasts do so ring after ring.
#include "game/board/GamePlay.h"

void GamePlay::HitRing(int x, int y, float inner, float outer) {
    ForEachCell([&](CellData& cell) {
        const float distance = Vec2{float(x - cell.mX), float(y - cell.mY)}.Length();
        if (distance < inner || distance >= outer || HitCover(cell, 1)) return;
        ItemData* const item = GetItemData(cell.mItemIndex);
        if (!item || item->mIsMoving || item->mHitGuardFrame >= mFrame) return;
        if (!IsBooster(item->mItemType)) return HitCell(item->mX, item->mY); // a large one by its own corner
        mGameStatus.mScore += item->mScoreValue;                             // a booster goes without going off
        PopBubble(item->mX, item->mY);
        RemoveElement(*item);
    });
}

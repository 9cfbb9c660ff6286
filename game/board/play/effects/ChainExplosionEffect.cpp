#include "game/board/play/effects/ChainExplosionEffect.h"

#include "game/app/GameLog.h"

#include <algorithm>

void ChainExplosionEffect::Play(const std::vector<CellPos>& cells, CellPos origin) {
    mMarked = cells;
    mHold.BeginEndHold();
    Spread(origin);
}

// While walls break, the end check waits: they may still win the level.
Routine ChainExplosionEffect::Spread(CellPos origin) {
    std::vector<CellPos> front{origin};
    while (!front.empty()) {
        std::vector<CellPos> next;
        for (const CellPos cell : front) {
            if (std::erase(mMarked, cell) == 0) continue;
            const ItemData* const item = Game().GetItemAt(cell.mX, cell.mY);
            // A piece that has fallen into a gap meanwhile stays, and the chain goes on through it.
            if (item && item->mItemType == EItemType::cementWall) Game().RemoveElementAt(cell.mX, cell.mY);
            for (const CellPos side : FourSides)
                if (std::ranges::find(mMarked, cell + side) != mMarked.end()) next.push_back(cell + side);
        }
        front = next;
        if (!front.empty()) co_await Seconds(0.1f);
    }
    GameLog::Log("仅在编辑器上输出，连锁爆炸结束");
    GetObject().Destroy();
}

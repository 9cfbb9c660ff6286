// Lets pieces fall as far as they can, and new ones enter on every free path.
#include "game/app/GameLog.h"
#include "game/board/FallPaths.h"
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

void GamePlay::PutOnPath(ItemData& item) const {
    const PathPosition place = FindPathPosition(mGameStatus.mFallPaths, {item.mX, item.mY});
    item.mPathIndex = place.mPath;
    item.mPathStep = item.mViewStep = place.mStep;
    if (place.mPath < 0 && GetCell(item.mX, item.mY))
        GameLog::Log("仅在编辑器下输出，获取路径信息失败：{} {}", item.mX, item.mY);
}

// New pieces come from above the head, and above whatever is still falling down the path.
static Vec2 GetSpawnPoint(const GamePlay& game, const FallPath& path) {
    Vec2 point = GetCorner(path.front().mX, path.front().mY) + Vec2{0, 2 * cellSize};
    for (std::size_t step = 1; step < path.size(); ++step) {
        const CellData* const cell = game.GetCell(path[step]);
        if (cell->mItemIndex < 0) continue;
        if (const ItemElement* const view = game.GetItemView(cell->mItemIndex))
            point.y = std::max(point.y, view->GetObject().position.y + 0.9f);
        break;
    }
    return point;
}

void GamePlay::FallAndRefill() {
    const GameStatus& status = mGameStatus;
    if (status.mBoardState != BoardState::running || status.mBoardLocked || status.mBusyCount > 0 ||
        status.mMovingCount > 0)
        return;
    RunFallPasses();

    const bool hadPending = !status.mPendingSpawns.empty();
    std::vector<ItemData> spawned = SpawnAtPathHeads();
    if (spawned.empty()) return;
    for (std::size_t i = spawned.size() - 1; i > 0; --i)
        std::swap(spawned[i], spawned[std::size_t(mRandom.Range(0, int(i) + 1))]);
    if (!hadPending && status.mOffBoardCells.empty()) {
        std::vector<ItemData> wanted =
            InjectTargetItems(CountElementsOfKind(EItemType::cube, true) + int(spawned.size()));
        for (std::size_t i = 0; i < std::min(wanted.size(), spawned.size()); ++i) {
            wanted[i].mX = spawned[i].mX;
            wanted[i].mY = spawned[i].mY;
            wanted[i].mPathIndex = spawned[i].mPathIndex;
            spawned[i] = std::move(wanted[i]);
        }
    }

    std::vector<int> indices;
    for (ItemData& item : spawned) {
        item.mIsMoving = item.mMovedThisMove = true;
        item.mPathStep = 0;
        item.mViewStep = -1;
        const Vec2 start = GetSpawnPoint(*this, status.mFallPaths[std::size_t(item.mPathIndex)]);
        const ItemData& added = AddElement(std::move(item), start);
        indices.push_back(added.mIndex);
        if (ItemElement* const view = GetItemView(added.mIndex)) view->StartFall();
    }
    RunFallPasses();
    if (!hadPending) ChooseCubeColors(indices);
}

void GamePlay::RunFallPasses() {
    for (ItemData* const item : SettleBoard(*this, mGameStatus.mFallPaths)) {
        item->mMovedThisMove = item->mIsMoving = true;
        if (ItemElement* const view = GetItemView(item->mIndex)) view->StartFall();
    }
    if (hasLooks) PlayFallWaves();
}

// Grass and chain nets move when a piece has left them, down each column one after the other.
void GamePlay::PlayFallWaves() {
    bool hasNetMoved = false;
    for (int x = mBorder.mMinX; x <= mBorder.mMaxX; ++x) {
        int grassRun = 0, netRun = 0;
        for (int y = mBorder.mMaxY; y >= mBorder.mMinY; --y) {
            const CellData* const cell = GetCell(x, y);
            CellElement* const view = cell ? GetCellView(*cell) : nullptr;
            if (view && cell->mGrassWave) view->PlayGrassShake(grassRun++);
            else grassRun = 0;
            if (view && cell->mChainNetShake) view->PlayChainNetShake(netRun++);
            else netRun = 0;
            hasNetMoved |= netRun > 0;
        }
    }
    if (hasNetMoved) PlaySound("sound_chain_net");
}

// Large pieces need room for all of their cells, also beside what enters with them.
static bool CanEnter(const Board& board, const ItemData& item, const std::vector<ItemData>& spawned) {
    bool canEnter = true;
    board.ForEachCoveredCell(item, [&](const CellData& cell) {
        const auto takesCell = [&](const ItemData& other) { return GetFootprint(other).Contains(cell.mX, cell.mY); };
        canEnter &= IsFree(&cell) && std::ranges::none_of(spawned, takesCell);
    });
    return canEnter;
}

std::vector<ItemData> GamePlay::SpawnAtPathHeads() {
    std::vector<ItemData> spawned;
    auto& pending = mGameStatus.mPendingSpawns;
    for (int path = 0; path < int(mGameStatus.mFallPaths.size()); ++path) {
        const CellPos head = mGameStatus.mFallPaths[std::size_t(path)].front();
        if (!IsFree(GetCell(head))) continue;
        // Of the pieces that wait above this path, the lowest comes first. Until it has room, nothing else enters here.
        const auto waiting = std::find_if(pending.rbegin(), pending.rend(),
                                          [&](const ItemData& candidate) { return candidate.mPathIndex == path; });
        ItemData item = waiting == pending.rend() ? DrawItem() : *waiting;
        item.mX = head.mX;
        item.mY = head.mY;
        item.mPathIndex = path;
        if (!CanEnter(*this, item, spawned)) continue;
        if (waiting != pending.rend()) pending.erase(std::next(waiting).base());
        spawned.push_back(std::move(item));
    }
    return spawned;
}

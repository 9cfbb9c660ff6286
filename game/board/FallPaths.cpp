#include "game/board/FallPaths.h"

#include <algorithm>

namespace {

constexpr int mostPasses = 100;

CellPos GetStep(EDir gravity) {
    switch (gravity) {
        case EDir::up: return {0, 1};
        case EDir::right: return {1, 0};
        case EDir::left: return {-1, 0};
        default: return {0, -1};
    }
}

// Walks from a cell along the gravity, over holes and through gates. Three things end the walk: an exit, since what
// falls there has come through its entry; an entry without an exit; and a gate that this path has crossed before.
void Trace(const Board& board, CellPos cell, CellPos step, FallPath& path) {
    for (; board.mBorder.Contains(cell.mX, cell.mY); cell = cell + step) {
        const CellData* const data = board.GetCell(cell);
        if (!data) continue;
        if (data->mTeleportKind == TeleportKind::tpOut || std::ranges::count(path, cell) > 0) return;
        path.push_back(cell);
        if (data->mTeleportKind != TeleportKind::tpIn) continue;

        const CellData* const exit = board.GetCell(data->mTeleportExit);
        if (!exit || exit->mTeleportKind != TeleportKind::tpOut || std::ranges::count(path, data->mTeleportExit) > 0)
            return;
        path.push_back(data->mTeleportExit);
        return Trace(board, data->mTeleportExit + step, step, path);
    }
}

// Whether a piece can go on, and where to. Wide ones only fall straight down, and only where both cells below are free.
bool CanStepForward(const Board& board, const std::vector<FallPath>& paths, const ItemData& item, CellPos& next) {
    const FallPath& path = paths[std::size_t(item.mPathIndex)];
    const std::size_t step = std::size_t(item.mPathStep + 1);
    if (step >= path.size() || item.mSize > 2) return false;
    next = path[step];
    if (item.mSize == 1) return IsFree(board.GetCell(next));
    return next == CellPos{item.mX, item.mY - 1} && IsFree(board.GetCell(next)) &&
           IsFree(board.GetCell(next.mX + 1, next.mY));
}

bool MoveStep(Board& board, const std::vector<FallPath>& paths, ItemData& item) {
    CellPos next;
    if (!CanStepForward(board, paths, item, next)) return false;
    board.ForEachCoveredCell(item, [](CellData& cell) { cell.mItemIndex = -1; });
    ++item.mPathStep;
    item.mX = next.mX;
    item.mY = next.mY;
    board.ForEachCoveredCell(item, [&](CellData& cell) { cell.mItemIndex = item.mIndex; });
    return true;
}

} // namespace

std::vector<FallPath> BuildFallPaths(const Board& board, EDir gravity) {
    const CellPos step = GetStep(gravity);
    const BoardBorder& border = board.mBorder;
    const bool isUpright = step.mX == 0;
    const int first = isUpright ? border.mMinX : border.mMinY, last = isUpright ? border.mMaxX : border.mMaxY;
    std::vector<FallPath> paths;
    for (int lane = first; lane <= last; ++lane) {
        FallPath path;
        const CellPos head = isUpright ? CellPos{lane, step.mY < 0 ? border.mMaxY : border.mMinY}
                                       : CellPos{step.mX < 0 ? border.mMaxX : border.mMinX, lane};
        Trace(board, head, step, path);
        if (!path.empty()) paths.push_back(std::move(path));
    }
    return paths;
}

PathPosition FindPathPosition(const std::vector<FallPath>& paths, CellPos cell) {
    for (int path = 0; path < int(paths.size()); ++path) {
        const FallPath& cells = paths[std::size_t(path)];
        const auto found = std::ranges::find(cells, cell);
        if (found != cells.end()) return {path, int(found - cells.begin())};
    }
    return {};
}

PathPosition FindColumnPath(const std::vector<FallPath>& paths, CellPos cell) {
    for (int path = 0; path < int(paths.size()); ++path) {
        const CellPos head = paths[std::size_t(path)].front();
        if (head.mX == cell.mX) return {path, head.mY - cell.mY};
    }
    return {};
}

bool IsFree(const CellData* cell) {
    return cell && cell->mItemIndex == -1 && cell->mReserveCount == 0 && cell->mBlockCount == 0 && !cell->HoldsPiece();
}

std::vector<ItemData*> SettleBoard(Board& board, const std::vector<FallPath>& paths) {
    board.ForEachCell([](CellData& cell) { cell.mGrassWave = cell.mChainNetShake = false; });
    std::vector<ItemData*> moved;
    for (int pass = 0; pass < mostPasses; ++pass) {
        const std::size_t movedBefore = moved.size();
        board.ForEachCell([&](CellData& cell) {
            ItemData* const item = board.GetItemData(cell.mItemIndex);
            if (!item || !item->mCanFall || item->mPathIndex < 0 || cell.HoldsPiece()) return;
            if (!MoveStep(board, paths, *item)) return;
            cell.mGrassWave |= cell.mGrass > 0;
            cell.mChainNetShake |= cell.mChainNet > 0;
            moved.push_back(item);
        });
        if (moved.size() == movedBefore) break;
    }
    std::ranges::sort(moved, {}, &ItemData::mIndex);
    moved.erase(std::ranges::unique(moved).begin(), moved.end());
    return moved;
}

// Plays levels that are higher than the screen: when a page is cleared, the next four rows come in from below.
#include "game/board/GamePlay.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

static constexpr int pageRows = 4;
static constexpr float scrollSeconds = 0.5f;

// A page is cleared when only small pieces that can fall are left, and none that a goal waits for.
static bool IsPageCleared(const Board& board) {
    bool isCleared = true;
    board.ForEachItem([&](const ItemData& item) {
        const auto isWanted = [&](const LevelTarget& target) {
            return target.mItemType == item.mItemType && item.mItemType != EItemType::cube;
        };
        isCleared &= item.mCanFall && item.mSize == 1 && std::ranges::none_of(board.mTargetList, isWanted);
    });
    return isCleared;
}

// Takes the cells of the next page, and moves them up to the board's lowest rows.
static std::vector<LevelFileCell> TakeNextPage(const BoardBorder& border) {
    const int lift = pageRows * (GamePlay::mGameStatus.mPageIndex + 1);
    std::vector<LevelFileCell> page;
    std::erase_if(GamePlay::mGameStatus.mOffBoardCells, [&](LevelFileCell cell) {
        cell.mY += lift;
        const bool isNext = cell.mX >= border.mMinX && cell.mX <= border.mMaxX && cell.mY >= border.mMinY &&
                            cell.mY < border.mMinY + pageRows;
        if (isNext) page.push_back(cell);
        return isNext;
    });
    return page;
}

void GamePlay::AdvancePage() {
    GameStatus& status = mGameStatus;
    if (status.mBoardLocked || !IsPageCleared(*this)) return;
    const std::vector<LevelFileCell> page = TakeNextPage(mBorder);
    if (page.empty()) return;
    LockBoardFor(0.75f);
    ++status.mPageIndex;
    LiftPieces();
    for (const LevelFileCell& cell : page) {
        if (cell.mItemType == 0 || !GetCell(cell.mX, cell.mY)) continue;
        ItemData item = CreateItemData(cell);
        if (!HasRoomFor(item)) continue; // something that can't go up is in its way
        const ItemData& added = AddElement(std::move(item), GetCorner(cell.mX, cell.mY - pageRows));
        if (ItemElement* const view = GetItemView(added.mIndex)) view->PlayScrollMove(scrollSeconds);
    }
}

// All pieces go four steps back on their paths. Those that would stand above the board wait there, and fall in again.
void GamePlay::LiftPieces() {
    auto& waiting = mGameStatus.mPendingSpawns;
    for (ItemData& item : waiting) item.mPathStep = item.mViewStep -= pageRows;
    std::vector<ItemData*> lifted;
    ForEachItem([&](ItemData& item) {
        if (item.mPathIndex < 0) return;
        GetCell(item.mX, item.mY)->mItemIndex = -1;
        const auto& path = mGameStatus.mFallPaths[std::size_t(item.mPathIndex)];
        ItemElement* const view = GetItemView(item.mIndex);
        if (item.mViewStep < pageRows) {
            const CellPos head = path.front();
            waiting.push_back(item);
            DetachElement(item);
            if (view) view->PlayScrollOut(head.mX, head.mY - item.mViewStep + pageRows, scrollSeconds);
            return;
        }
        item.mPathStep = item.mViewStep -= pageRows;
        item.mX = path[std::size_t(item.mViewStep)].mX;
        item.mY = path[std::size_t(item.mViewStep)].mY;
        lifted.push_back(&item);
        if (view) view->PlayScrollMove(scrollSeconds);
    });
    for (const ItemData* const item : lifted) GetCell(item->mX, item->mY)->mItemIndex = item->mIndex;
    std::ranges::stable_sort(waiting, {}, &ItemData::mViewStep);
}

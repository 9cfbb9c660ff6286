// Answers what effects, overlays and displays ask about the board, always in the order of its pieces.
#include "game/board/GamePlay.h"
#include "game/board/play/overlays/BalloonLauncherWindow.h"
#include "game/board/play/overlays/BubbleCannonWindow.h"

#include <algorithm>

// Answers questions by walking the board: Collect gathers pieces and CollectCells gathers cells,
// and the public queries mostly just give them a test to apply. Collect leaves out pieces under
// covers or chains unless its flags let them in, and it judges a large piece by the one cell at
// its mX, mY. The lists of pieces hold pointers to the board's own records, not copies. The two
// goal questions at the end decide whether cannons and launchers fire when HitMachine asks.
template <class Fits>
static std::vector<ItemData*> Collect(const Board& board, bool covered, bool chained, const Fits& fits) {
    std::vector<ItemData*> found;
    board.ForEachItem([&](ItemData& item) {
        const CellData& cell = *board.GetCell(item.mX, item.mY);
        const bool isHidden = (!covered && cell.IsCovered()) || (!chained && cell.mChains > 0);
        if (!isHidden && fits(item)) found.push_back(&item);
    });
    return found;
}

std::vector<ItemData*> GamePlay::GetElementsOfKind(EItemType kind, bool moving, bool covered, bool chained) const {
    // With moving set, pieces on their way count as well as those at rest.
    return Collect(*this, covered, chained,
                   [&](const ItemData& item) { return item.mItemType == kind && (moving || !item.mIsMoving); });
}

std::vector<ItemData*> GamePlay::GetCubesOfColor(EColorType color, bool covered, bool chained) const {
    // Moving cubes are included here; there is no flag to leave them out.
    return Collect(*this, covered, chained,
                   [&](const ItemData& item) { return item.mItemType == EItemType::cube && item.mColor == color; });
}

int GamePlay::CountElementsOfKind(EItemType kind, bool moving) const {
    // Counts pieces under covers and chains too, so the number can be larger than what a hit could
    // reach.
    return int(GetElementsOfKind(kind, moving, true, true).size());
}

template <class Fits>
static std::vector<CellPos> CollectCells(const Board& board, const Fits& fits) {
    std::vector<CellPos> found;
    board.ForEachCell([&](const CellData& cell) {
        if (fits(cell)) found.push_back({cell.mX, cell.mY});
    });
    return found;
}

std::vector<CellPos> GamePlay::GetEmptyCells() const {
    return CollectCells(*this, [&](const CellData& cell) {
        // Chains are asked for apart from IsCovered, so a chained cell doesn't count as empty even
        // without a piece.
        return !cell.IsCovered() && cell.mChains <= 0 && !GetItemData(cell.mItemIndex);
    });
}

std::vector<CellPos> GamePlay::GetCellsWithOverlay(EItemType cover) const {
    return CollectCells(*this, [&](const CellData& cell) {
        const ItemData* const item = GetItemData(cell.mItemIndex);
        switch (cover) {
            case EItemType::cage: return cell.mCage > 0;
            // A bubble counts only with a cube in its cell; bubbles on empty cells or on other
            // pieces are left out.
            case EItemType::bubble: return cell.mBubble > 0 && item && item->mItemType == EItemType::cube;
            case EItemType::chains: return cell.mChains > 0;
            case EItemType::grass: return cell.mGrass > 0;
            case EItemType::chainNet: return cell.mChainNet > 0;
            // Kinds that aren't covers give an empty list rather than an error.
            default: return false;
        }
    });
}

bool GamePlay::ThrowsThings(EItemType kind) {
    // Narrower than the list in HitMachine: oven and birdHouse are machines there but not here, so
    // bursts and bubbles may still land on them.
    switch (kind) {
        case EItemType::pencil_box:
        case EItemType::breadMachine:
        case EItemType::bubbleCannon_left:
        case EItemType::bubbleCannon_right:
        case EItemType::balloonLauncher_left:
        case EItemType::balloonLauncher_right: return true;
        default: return false;
    }
}

std::vector<CellPos> GamePlay::GetBubbleFreeCells() const {
    return CollectCells(*this, [&](const CellData& cell) {
        const ItemData* const item = GetItemData(cell.mItemIndex);
        // Covers and chains aren't looked at, so a cell under grass can be in this list.
        return cell.mBubble <= 0 && (!item || !ThrowsThings(item->mItemType));
    });
}

// Whether a goal needs more bubbles than lie on the board and are on their way.
bool GamePlay::AreBubblesNeeded() const {
    int coming = BubbleCannonWindow::GetInstance().GetFlyingCount();
    // Adds one for each cell with a bubble, whatever its level.
    ForEachCell([&](const CellData& cell) { coming += cell.mBubble > 0; });
    return std::ranges::any_of(mTargetList, [&](const LevelTarget& target) {
        // With 10 required, 6 counted, 2 on the board and 1 in flight, 9 is below 10 and another
        // is needed. One more in flight makes 10, and the cannons hold their fire.
        return target.mItemType == EItemType::bubble && coming + target.mCount < target.mRequired;
    });
}

bool GamePlay::AreBalloonsNeeded() const {
    int coming = BalloonLauncherWindow::GetInstance().GetFlyingCount();
    ForEachItem([&](const ItemData& item) {
        // Coloured balloons are left out on both sides of the sum, so they neither fill this goal
        // nor ask for more.
        coming += item.mItemType == EItemType::balloon && item.mColor == EColorType::none;
    });
    return std::ranges::any_of(mTargetList, [&](const LevelTarget& target) {
        return target.mItemType == EItemType::balloon && target.mColor == EColorType::none &&
               coming + target.mCount < target.mRequired;
    });
}

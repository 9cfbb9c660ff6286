// What pieces do by themselves, once after each move, when the board has come to rest.
#include "engine/base/Choose.h"
#include "game/board/ColorCycle.h"
#include "game/board/GamePlay.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>

void GamePlay::UpdateAfterMove() {
    GameStatus& status = mGameStatus;
    if (status.mBoardState != BoardState::running) return;
    UpdateDifficulty();
    if (status.mMovesAtLastUpdate == status.mMovesUsed || status.mBoardLocked || status.mBusyCount > 0 ||
        status.mInputLockCount > 0 || !IsBoardIdle())
        return;
    // Several moves may have been made before the board came to rest.
    const int moves = status.mMovesUsed - std::exchange(status.mMovesAtLastUpdate, status.mMovesUsed);
    WarnOfLastMoves();
    ChangePieces();
    ForEachCell([](CellData& cell) { cell.mClaimedThisMove = false; });
    MovePieces();
    if (!std::exchange(status.mVirusHitThisMove, false)) SpreadVirus(moves);
    ForEachItem([](ItemData& item) {
        if (!item.mFrozen) item.mShotCount = 0;
        item.mFrozen = item.mMovedThisMove = false;
    });
}

void GamePlay::WarnOfLastMoves() {
    const int movesLeft = mGameStatus.mMoveLimit - mGameStatus.mMovesUsed;
    if (movesLeft > 5 || AreAllTargetsMet()) return;
    if (movesLeft == 5) onFiveMovesLeft();
    if (movesLeft <= 3) onMood(MascotMood::nervous);
}

// Some pieces change with every move.
void GamePlay::ChangePieces() {
    ColorCycle colors;
    ForEachItem([&](const ItemData& item) {
        if (item.mItemType == EItemType::cube) colors.AddPresentColor(item.mColor);
    });
    ForEachItem([&](ItemData& item) {
        switch (item.mItemType) {
            case EItemType::ufo:
            case EItemType::clock:
                if (!item.mFrozen) item.mLevel = std::min(2, item.mLevel + 1); // it heals
                break;
            case EItemType::magicPotion:
            case EItemType::colorChange_3_3: item.mColor = colors.NextPresentColor(item.mColor); break;
            case EItemType::compass: item.mDir = TurnClockwise(item.mDir); break;
            case EItemType::penguin:
            case EItemType::mouse:
                if (item.mOpenStatus == EOpenStatus::none) break;
                item.mOpenStatus = item.mOpenStatus == EOpenStatus::open ? EOpenStatus::close : EOpenStatus::open;
                break;
            case EItemType::timeBomb: mGameStatus.mFailPending |= --item.mTimer < 1; break;
            default: return;
        }
        RefreshElementView(item.mIndex);
    });
}

namespace {

struct Move {
    ItemData* item;
    CellPos to;
};

bool MakesWay(const ItemData* item) { return item && item->mCanFall && item->mCanBeDisplaced && item->mSize == 1; }

bool IsOpenToMovers(const CellData* cell) {
    return cell && !cell->mClaimedThisMove && cell->mCage <= 0 && cell->mBlockCount <= 0;
}

} // namespace

// Birds and helicopters climb, unless they have just fallen; pigs step to any side.
bool GamePlay::FindStep(const ItemData& mover, CellPos& to) {
    std::vector<CellPos> steps;
    const bool isPig = mover.mItemType == EItemType::movingPig;
    for (const CellPos side : FourSides) {
        const bool isUp = side.mY > 0;
        const CellPos place = CellPos{mover.mX, mover.mY} + side;
        const CellData* const cell = GetCell(place);
        if (!IsOpenToMovers(cell) || (!isPig && !isUp)) continue;
        if (cell->mItemIndex < 0 ? isPig && !isUp : MakesWay(GetItemData(cell->mItemIndex))) steps.push_back(place);
    }
    if (steps.empty()) return false;
    to = isPig ? ChooseFrom(steps, mRandom) : steps.front();
    return true;
}

void GamePlay::MovePieces() {
    std::vector<Move> moves; // found first and then made together, so that they don't see each other's
    ForEachItem([&](ItemData& item) {
        const bool climbs =
            (item.mItemType == EItemType::bird && item.mLevel <= 1) || item.mItemType == EItemType::helicopter;
        if (item.mItemType != EItemType::movingPig && !(climbs && !item.mMovedThisMove)) return;
        CellData& cell = *GetCell(item.mX, item.mY);
        CellPos to;
        if (cell.mClaimedThisMove || cell.mCage > 0 || !FindStep(item, to)) return;
        CellData* const target = GetCell(to);
        cell.mClaimedThisMove = target->mClaimedThisMove = true;
        moves.push_back({&item, to});
        if (ItemData* const other = GetItemData(target->mItemIndex)) moves.push_back({other, {item.mX, item.mY}});
    });
    if (moves.empty()) return;

    LockBoardFor(0.3f);
    for (const Move& move : moves) GetCell(move.item->mX, move.item->mY)->mItemIndex = -1;
    for (const auto& [item, to] : moves) {
        PlaceAt(*item, to);
        if (ItemElement* const view = GetItemView(item->mIndex)) view->PlayStepMove();
    }
    UpdateGroups(true);
}

// Moves a piece to another cell without a fall. Its view still has to follow.
void GamePlay::PlaceAt(ItemData& item, CellPos cell) {
    item.mX = cell.mX;
    item.mY = cell.mY;
    item.mIsMoving = true;
    PutOnPath(item);
    GetCell(cell)->mItemIndex = item.mIndex;
}

// Viruses take empty cells first, then pieces, and boosters last.
bool GamePlay::FindVirusTarget(CellPos& to) {
    std::vector<CellPos> empty, pieces, boosters;
    for (const ItemData* const virus : GetElementsOfKind(EItemType::virus, true, false, false))
        for (const CellPos side : FourSides) {
            const CellPos place = CellPos{virus->mX, virus->mY} + side;
            const CellData* const cell = GetCell(place);
            if (!IsOpenToMovers(cell) || cell->mChains > 0 || cell->IsCovered()) continue;
            const ItemData* const item = GetItemData(cell->mItemIndex);
            if (!item) empty.push_back(place);
            else if (item->mCanBeInfected) (IsBooster(item->mItemType) ? boosters : pieces).push_back(place);
        }
    for (const auto* places : {&empty, &pieces, &boosters}) {
        if (places->empty()) continue;
        to = ChooseFrom(*places, mRandom);
        return true;
    }
    return false;
}

void GamePlay::SpreadVirus(int times) {
    CellPos place;
    while (times-- > 0 && FindVirusTarget(place)) {
        PlaySound("qv_sound_bingdu");
        if (ItemData* const item = GetItemAt(place.mX, place.mY)) RemoveElement(*item);
        SpawnVirus(place.mX, place.mY);
        IncreaseTargetCount(EItemType::virus);
    }
}

// Handles taps: they use the tool in the player's hand, or what lies on the cell. Moves are counted only here.
#include "game/board/GamePlay.h"
#include "game/board/play/effects/CrossRocketEmitterEffect.h"
#include "game/board/play/effects/FerrisWheelEffect.h"
#include "game/board/records/BoardSpace.h"
#include "game/board/records/ItemTraits.h"

// Gathers taps and handles them in one go: HandleInput gives the first to the tool in hand, or to
// Tap when there is none, and drops the others. A tool that accepts the cell ends in FinishTool,
// while a cell that doesn't suit it leaves the tool in hand. Tap looks for the topmost thing on
// the cell; covers just move a little, and a free, resting piece goes to TapPiece, where boosters
// and cube groups cost a move.
void GamePlay::TapCell(CellPos cell) { mTaps.push_back(cell); }

bool GamePlay::CanTap() const {
    const GameStatus& status = mGameStatus;
    return status.mBoardState == BoardState::running && !status.mBoardLocked && status.mMovingCount <= 0 &&
           status.mInputLockCount <= 0 && !status.mFailPending && !AreAllTargetsMet();
}

// A tool never costs a move. It may give new chances to a board that no shuffle could help.
static void FinishTool(PropMode tool, Vec2 point, CellPos cell) {
    GamePlay::mGameStatus.mPropMode = PropMode::none;
    GamePlay::mGameStatus.mLastShuffleMove = -1;
    onToolUsed(tool, point, cell);
}

// The display swings the hammer, and then hits the cell.
static void UseHammer(const Board& board, const CellData& cell) {
    const ItemData* const item = board.GetItemData(cell.mItemIndex);
    // Any cover or chain is enough of a target for the hammer, even with no piece below. A bare
    // cell needs a piece at rest, so item can't be null after the next check.
    const bool isBare = !cell.IsCovered() && cell.mChains <= 0;
    if (isBare && (!item || item->mIsMoving)) return;
    // An ice breaker also holds the cells of its track, so the blow goes to the tapped cell rather
    // than to the place of the piece.
    const bool isAimedAtPiece = isBare && !IsIceBreaker(item->mItemType);
    FinishTool(PropMode::hammer, isAimedAtPiece ? item->GetLocalPosition() : GetCentre(cell.mX, cell.mY),
               {cell.mX, cell.mY});
}

// Takes any cell of the board, covered or empty, unlike the other two tools.
static void UseCrossRocket(GamePlay& game, const CellData& cell) {
    game.AddEffect<CrossRocketEmitterEffect>("mProp_CrossRocketEmitter", GetCentre(cell.mX, cell.mY))
        .Play(cell.mX, cell.mY);
    FinishTool(PropMode::rocket_cross, {}, {});
}

static void UseFerrisWheel(GamePlay& game, const CellData& cell) {
    const ItemData* const cube = game.GetItemData(cell.mItemIndex);
    // Needs a free cube at rest, because the wheel is given that cube's colour.
    if (!cube || cube->mItemType != EItemType::cube || cube->mIsMoving || cell.IsCovered() || cell.mChains > 0) return;
    game.AddEffect<FerrisWheelEffect>("mProp_ColorBall", GetCentre(cell.mX, cell.mY))
        .Play(EItemType::none, cube->mColor, 0);
    FinishTool(PropMode::ferrisWheel, {}, {});
}

void GamePlay::HandleInput() {
    // The list is emptied before CanTap is asked, so taps made while the board is busy are lost
    // and don't go off later.
    const std::vector<CellPos> taps = std::exchange(mTaps, {});
    CellData* const cell = taps.empty() || !CanTap() ? nullptr : GetCell(taps.front());
    if (!cell) return;
    switch (mGameStatus.mPropMode) {
        case PropMode::hammer: return UseHammer(*this, *cell);
        case PropMode::rocket_cross: return UseCrossRocket(*this, *cell);
        case PropMode::ferrisWheel: return UseFerrisWheel(*this, *cell);
        default: return Tap(*cell);
    }
}

void GamePlay::Tap(CellData& cell) {
    ItemData* const item = GetItemData(cell.mItemIndex);
    CellElement* const cellView = GetCellView(cell);
    ItemElement* const view = GetItemView(cell.mItemIndex);
    // The checks run in the same order as the covers in HitCover, so a tap answers for the layer
    // that a hit would wear first.
    if (cell.mCage > 0) {
        if (cellView) cellView->PlayClickShake();
        if (view) view->PlayClickShake();
    } else if (cell.mGrass > 0) {
        if (cellView) cellView->PlayGrassShake(0);
    } else if (cell.mChainNet > 0) {
        if (cellView) cellView->PlayChainNetClick();
        PlaySound("sound_chain_net");
    } else if (cell.mChains > 0) {
        if (cellView) cellView->PlayRopeClick();
    } else if (item && !item->mIsMoving) {
        TapPiece(*item);
    }
}

// Shelves, walls and most large pieces stand still.
static bool AnswersTaps(const ItemData& item) {
    switch (item.mItemType) {
        case EItemType::shelf:
        case EItemType::cementWall:
        case EItemType::big_rocket: return false;
        // These answer whatever their size; the default below lets in only pieces of size 1.
        case EItemType::bear:
        case EItemType::gold_box:
        case EItemType::nuclear_device: return true;
        default: return item.mSize == 1;
    }
}

void GamePlay::TapPiece(ItemData& item) {
    GameStatus& status = mGameStatus;
    const bool isBooster = IsBooster(item.mItemType);
    if (isBooster || item.mItemType == EItemType::cube) {
        if (status.mMovesUsed >= status.mMoveLimit) return;
        // Groups are brought up to date first, as BlastGroup works on what the board holds now.
        UpdateGroups(false);
        if (isBooster) ActivateBooster(item, true);
        else if (!BlastGroup(item)) return;
        // Reached by a booster, or by a cube whose group did blast. A cube that BlastGroup refuses
        // costs nothing, and the move is counted before onMoveMade is told.
        ++status.mMovesUsed;
        onMoveMade();
    } else if (AnswersTaps(item)) {
        if (ItemElement* const view = GetItemView(item.mIndex)) view->PlayClick();
    }
}

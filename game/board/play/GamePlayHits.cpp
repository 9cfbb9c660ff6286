// Handles hits on single cells: covers take them first, then the piece. A cleared cube hits its neighbours in the same
// way, but with its colour, and harms fewer kinds.
#include "game/board/GamePlay.h"
#include "game/board/play/HitParts.h"
#include "game/board/play/overlays/BreadDropWindow.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>

namespace {

// Sends a hit to whatever lies on top of a cell. HitCover wears the first cover, and HitCell goes
// on to a booster, a machine or an ordinary piece when no cover is left. For a piece, HitElement
// tests whether the hit applies, lets HitParts take parts or refuse, lowers mLevel, and then
// changes the survivor or passes it to RemoveHitElement. Two frame marks hold back repeated hits:
// mLastHitFrame on the cell for covers and mHitGuardFrame on the piece.
struct Cover {
    EItemType kind;
    int CellData::*level;
};
// The order here is the order of protection. With mCage 1 and mGrass 2, a hit of strength 3 clears
// the cage, and the grass stays at 2.
constexpr Cover covers[] = {{EItemType::cage, &CellData::mCage},
                            {EItemType::grass, &CellData::mGrass},
                            {EItemType::chainNet, &CellData::mChainNet},
                            {EItemType::chains, &CellData::mChains}};

} // namespace

void GamePlay::HitCell(int x, int y, int strength) {
    CellData* const cell = GetCell(x, y);
    // HitCover is also true when the cover was already worn in this frame, so the piece below
    // can't be reached in the frame that clears its cover.
    if (!cell || HitCover(*cell, strength)) return;
    ItemData* const item = GetItemData(cell->mItemIndex);
    if (!item || item->mIsMoving) return;
    if (IsBooster(item->mItemType)) return ActivateBooster(*item, false);
    // Without a side this is a direct hit: HitElement tests mIsHitTarget and doesn't compare
    // colours.
    HitElement(*item, {strength, EColorType::none, std::nullopt});
}

void GamePlay::HitNeighbours(int x, int y, EColorType color) {
    for (const CellPos side : FourSides) {
        const CellPos place = CellPos{x, y} + side;
        CellData* const cell = GetCell(place);
        if (!cell) continue;
        // A side hit wears cages and grass but neither chain nets nor chains. A net still keeps
        // the hit from the piece.
        if (cell->mCage > 0 || cell->mGrass > 0) {
            HitCover(*cell, 1);
            continue;
        }
        ItemData* const item = GetItemData(cell->mItemIndex); // chains don't shield a piece from this
        if (item && !item->mIsMoving && cell->mChainNet <= 0)
            HitElement(*item, {1, color, GetDirection(place, {x, y})});
    }
}

// The first cover takes the hit, and only one a frame: what comes in the same frame is lost.
bool GamePlay::HitCover(CellData& cell, int strength) {
    const auto cover = std::ranges::find_if(covers, [&](const Cover& each) { return cell.*each.level > 0; });
    if (cover == std::end(covers)) return false;
    WearCover(cell, cover->kind, cell.*cover->level, strength);
    return true;
}

void GamePlay::WearCover(CellData& cell, EItemType kind, int& level, int strength) {
    using enum EItemType;
    if (cell.mLastHitFrame >= mFrame) return;
    cell.mLastHitFrame = mFrame;
    // The level is a reference into the cell, so this changes the cover itself. Level 1 with
    // strength 3 ends at 0, and the rest of the strength isn't passed down.
    level = std::max(0, level - strength);
    PlayDestroyEffect(kind, EColorType::none, 1, cell.mX, cell.mY, level);
    RefreshCellView(cell);
    if (kind == chainNet) // the nets on the left and above draw the links to this one
        for (const CellPos place : {CellPos{cell.mX - 1, cell.mY}, CellPos{cell.mX, cell.mY + 1}})
            if (const CellData* beside = GetCell(place); beside && beside->mChainNet > 0)
                if (CellElement* const view = GetCellView(*beside)) view->RefreshChainNetLinks();
    // HitCover picks covers above 0, so the count and the 50 points come once for a cover, with
    // the hit that brings it to 0.
    if (level > 0) return;
    CountCover(kind);
    mGameStatus.mScore += 50;
}

// False while the piece still rests from its last hit.
static bool TakeHit(ItemData& item, int frame) {
    if (item.mHitGuardFrame >= frame) return false;
    // With a cooldown of 10, a hit in frame 100 sets the guard to 110, and the next one counts
    // from frame 111. A cooldown of 0 still shuts out a second hit in the same frame.
    item.mHitGuardFrame = frame + item.mHitCooldown;
    return true;
}

// Changes a piece that survives a hit.
static void ChangeAfterHit(GamePlay& game, ItemData& item, const Hit& hit) {
    using enum EItemType;
    // HitElement has already lowered the level, so this means one level is left, not that this hit
    // was the last.
    const bool isLast = item.mLevel == 1;
    switch (item.mItemType) {
        case paintedEggshell:
            // The first hit fixes the colour. From then on, side hits of another colour are turned
            // away in HitElement.
            if (item.mColor == EColorType::none) item.mColor = hit.IsFromSide() ? hit.color : game.ChooseDropColor();
            break;
        case candy: item.mCanFall = false; break;
        case moneyBag: item.mCanFall = true; break;
        case smallChicken:
        case cakeBox: item.mCanFall |= isLast; break;
        case duck_cage:
        case coconut:
            item.mCanFall |= isLast;
            item.mHitBySideBlast |= isLast;
            break;
        case shelf:
        case bird:
            // On the last level both flags go off, and while they stay off HitElement turns away
            // direct and side hits alike.
            item.mIsHitTarget &= !isLast;
            item.mHitBySideBlast &= !isLast;
            break;
        // A direct hit that the box survives opens it to side hits; a side hit leaves the flag as
        // it is.
        case gold_box: item.mHitBySideBlast |= !hit.IsFromSide(); break;
        default: break;
    }
}

void GamePlay::HitElement(ItemData& item, const Hit& hit) {
    using enum EItemType;
    // Machines must be sorted out first: they have their own rest check and never reach the level
    // code below.
    if (HitMachine(item)) return;
    const bool isOpen = (item.mItemType != penguin && item.mItemType != mouse) || item.mOpenStatus == EOpenStatus::open;
    const bool canBeHit = hit.IsFromSide() ? item.mHitBySideBlast : item.mIsHitTarget;
    if (!canBeHit || !isOpen || item.mHitGuardFrame >= mFrame) return;
    if (hit.IsFromSide() && item.mColor != EColorType::none && item.mColor != hit.color) return;
    // An ice breaker loses one level a hit because HitParts frees one track cell a hit. A larger
    // step would leave track cells still pointing to it.
    const int strength = IsIceBreaker(item.mItemType) ? 1 : hit.strength;
    // Must run before mLevel falls, since equal parts and track cells are found from the old
    // level. A refusal also leaves the guard unset, so another hit in this frame can still land.
    if (!HitParts(*this, item, {strength, hit.color, hit.from})) return;

    TakeHit(item, mFrame);
    item.mLevel = std::max(0, item.mLevel - strength);
    item.mFrozen = true;
    ++item.mShotCount;
    PlayDestroyEffect(item.mItemType, item.mColor, item.mSize, item.mX, item.mY, item.mLevel);
    // Depending on its mode, a piece counts towards the goal with each hit here, or once in
    // RemoveHitElement. The score has a mode of its own.
    if (item.mHitMode == ElementHitMode::hit) CountTarget(item);
    if (item.mSideHitMode == ElementSideHitMode::hit) mGameStatus.mScore += item.mScoreValue;
    if (item.mLevel <= 0) return RemoveHitElement(item);
    ChangeAfterHit(*this, item, hit);
    RefreshElementView(item.mIndex);
}

void GamePlay::RemoveHitElement(ItemData& item) {
    using enum EItemType;
    if (item.mItemType == ball && IsTargetMet(ball)) PlayBallDestroyEffect(item.GetLocalPosition());
    if (item.mHitMode == ElementHitMode::destroy) CountTarget(item);
    if (item.mSideHitMode == ElementSideHitMode::destroy) mGameStatus.mScore += item.mScoreValue;
    // The record is still read after this, down to LeaveBehind, so its kind, place and colour must
    // outlast the removal.
    if (item.mDestroyViewOnRemove) RemoveElement(item);
    else if (ItemElement* const view = DetachElement(item)) view->Refresh(); // it plays its own end
    if (item.mItemType == cube) {
        PopBubble(item.mX, item.mY);
        ChargeBigRocket(item.mColor, item.GetLocalPosition());
        if (item.mHasBell) onBellTaken(item.mX, item.mY);
    }
    LeaveBehind(item);
}

// Machines have no hit points: they do their work, whatever hits them.
bool GamePlay::HitMachine(ItemData& item) {
    using enum EItemType;
    static constexpr EItemType machines[] = {
        pencil_box,           breadMachine,         oven, birdHouse, bubbleCannon_left, bubbleCannon_right,
        balloonLauncher_left, balloonLauncher_right};
    if (std::ranges::find(machines, item.mItemType) == std::end(machines)) return false;
    // A resting machine still answers true: the hit is used up and doesn't fall through to
    // HitElement.
    if (!TakeHit(item, mFrame)) return true;
    ItemElement* const view = GetItemView(item.mIndex);
    switch (item.mItemType) {
        case pencil_box:
            CountTarget(item);
            mGameStatus.mScore += item.mScoreValue;
            PlayPartEffect(pencil_box, item.GetLocalPosition(), EColorType::none);
            break;
        case breadMachine: // every second hit throws one
            // The flag flips with each accepted hit: from false, the first hit sets it and the
            // second clears it and queues a bread.
            item.mBreadReady = !item.mBreadReady;
            if (!item.mBreadReady) BreadDropWindow::GetInstance().QueueBread(item.GetLocalPosition(), item.mIndex);
            break;
        case oven: // every second hit bakes one
            item.mOvenReady = !item.mOvenReady;
            if (!item.mOvenReady) CountTarget(item);
            break;
        case birdHouse: CountTarget(item); break;
        default: { // cannons and launchers
            item.mFrozen = true;
            ++item.mShotCount;
            const bool isCannon = item.mItemType == bubbleCannon_left || item.mItemType == bubbleCannon_right;
            // The shot is already noted, but the view fires only while a goal lacks more than is
            // on its way. The return skips the common refresh below.
            if (view && (isCannon ? AreBubblesNeeded() : AreBalloonsNeeded())) view->Fire();
            return true;
        }
    }
    if (!view) return true;
    view->Refresh();
    if (item.mItemType == breadMachine) view->PlayHitShake();
    else view->PlayHit();
    return true;
}

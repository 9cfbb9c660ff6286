// The end check: when all is at rest, pieces leave the board, machines finish, and the level may be over.
#include "game/board/GamePlay.h"
#include "game/board/play/effects/BigRocketEffect.h"
#include "game/board/play/overlays/BreadDropWindow.h"
#include "game/board/records/BoardSpace.h"

#include <algorithm>

// What still flies may change the result. Only bubbles can't.
bool GamePlay::IsAnythingInTheAir() const {
    return std::ranges::any_of(mOverlays->GetChildren(), [](const std::unique_ptr<Object>& overlay) {
        return overlay->Get<BoardOverlay>()->IsBusy();
    });
}

void GamePlay::CheckLevelEnd() {
    GameStatus& status = mGameStatus;
    if (status.mBoardState != BoardState::running || status.mBoardLocked || status.mBusyCount > 0) return;
    ExitCollectables();
    if (status.mInputLockCount > 0 || status.mEndHoldCount > 0 || !IsBoardIdle() || IsAnythingInTheAir()) return;
    if (status.mFailPending) return FailLevel();

    // A rocket under way may still win the level.
    if (LaunchBigRocket()) return;
    if (RemoveFinishedGroups() || RemoveMachines(EItemType::oven, EItemType::cake, "qv_sound_oven_destroy") ||
        RemoveMachines(EItemType::birdHouse, EItemType::flyBird, "qv_sound_birdHouse_destroy") || areTrailsFlying())
        return;
    if (AreAllTargetsMet()) return WinLevel();
    HandleOutOfMoves();
    Shuffle();
    AdvancePage();
}

// Bears, helicopters and freed birds leave at the end of their paths.
void GamePlay::ExitCollectables() {
    const int stepsBeforeEnd = mGameStatus.mGravity == EDir::up || mGameStatus.mGravity == EDir::right ? 2 : 1;
    ForEachItem([&](ItemData& item) {
        const bool isBear = item.mItemType == EItemType::bear, isHelicopter = item.mItemType == EItemType::helicopter;
        const bool isFreeBird = item.mItemType == EItemType::bird && item.mLevel == 1;
        if ((!isBear && !isHelicopter && !isFreeBird) || item.mIsMoving || item.mPathIndex < 0) return;
        const int length = int(mGameStatus.mFallPaths[std::size_t(item.mPathIndex)].size());
        if (item.mViewStep < length - stepsBeforeEnd) return;
        CountTarget(item);
        if (isBear) mGameStatus.mScore += item.mSize == 1 ? 20 : item.mSize == 2 ? 100 : 0;
        if (isHelicopter) mGameStatus.mScore += 50;
        RemoveElement(item);
    });
}

// One at a time, and only when it has all its charges.
bool GamePlay::LaunchBigRocket() {
    for (ItemData* const item : mItems) {
        if (!item || item->mItemType != EItemType::big_rocket || item->mLevel > 0) continue;
        const Vec2 start = GetMiddle(GetFootprint(*item)); // where it lay, across two cells
        const EColorType color = item->mColor;
        const EDir dir = item->mDir;
        RemoveElement(*item);
        AddEffect<BigRocketEffect>("mProp_BigRocket", start).Launch(color, dir, start);
        return true;
    }
    return false;
}

// Removes the machines that have given all that their goal needs.
bool GamePlay::RemoveMachines(EItemType machine, EItemType goal, const std::string& sound) {
    if (!IsTargetMet(goal)) return false;
    const std::vector<ItemData*> machines = GetElementsOfKind(machine, true, true, true);
    for (ItemData* const item : machines) {
        const CellPos cell{item->mX, item->mY};
        PlayDestroyEffect(item->mItemType, item->mColor, item->mSize, item->mX, item->mY, 0);
        mGameStatus.mScore += item->mScoreValue;
        RemoveElement(*item);
        PopBubble(cell.mX, cell.mY);
    }
    if (!machines.empty()) PlaySound(sound);
    return !machines.empty();
}

// A shelf goes as a whole once each of its parts has been emptied. Parts that something took away don't count.
bool GamePlay::RemoveFinishedGroups() {
    if (mGameStatus.mBoardState != BoardState::running) return false;
    bool isAnyFinished = false;
    for (const std::vector<int>& group : mLinkedGroups) {
        std::vector<ItemData*> parts;
        for (const int index : group)
            if (ItemData* const part = GetItemData(index)) parts.push_back(part);
        if (parts.empty() || std::ranges::any_of(parts, [](const ItemData* part) { return part->mLevel > 1; }))
            continue;
        for (ItemData* part : parts) {
            PlayDestroyEffect(part->mItemType, part->mColor, part->mSize, part->mX, part->mY, 0);
            CountTarget(part->mItemType, part->mColor, 1, EDir::none, {});
            mGameStatus.mScore += part->mScoreValue;
            RemoveElement(*part);
        }
        PlaySound("qv_sound_oven_destroy");
        isAnyFinished = true;
    }
    return isAnyFinished;
}

void GamePlay::HandleOutOfMoves() {
    GameStatus& status = mGameStatus;
    if (status.mMovesUsed < status.mMoveLimit || status.mResultShown) return;
    // A bread that has a cube to fall on may still win the level.
    if (BreadDropWindow::GetInstance().HasAnyPendingBread() &&
        !GetElementsOfKind(EItemType::cube, true, false, false).empty())
        return;
    LoseLevel();
}

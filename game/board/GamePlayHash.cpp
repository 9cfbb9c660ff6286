// Makes one number of all that decides how a game goes on, to tell whether two games are the same. It leaves out what
// is only seen, and the bells, which count for events.
#include "game/board/GamePlay.h"

namespace {

class Hash {
public:
    template <class... Values>
    void Add(Values... values) {
        ((mValue = (mValue ^ std::uint64_t(values)) * 0x9E3779B97F4A7C15u, mValue ^= mValue >> 32), ...);
    }
    void Add(const std::vector<EColorType>& colors) {
        Add(colors.size());
        for (const EColorType color : colors) Add(color);
    }
    std::uint64_t Get() const { return mValue; }

private:
    std::uint64_t mValue = 1;
};

void AddItem(Hash& hash, const ItemData& item) {
    hash.Add(item.mIndex, item.mItemType, item.mColor, item.mX, item.mY, item.mSize, item.mLevel, item.mPathIndex,
             item.mPathStep, item.mViewStep, item.mIsMoving, item.mDir, item.mRocketType, item.mOpenStatus, item.mTimer,
             item.mCanFall, item.mIsHitTarget, item.mHitBySideBlast, item.mHitGuardFrame, item.mHitCount,
             item.mShotCount, item.mFrozen, item.mMovedThisMove, item.mBreadReady, item.mOvenReady,
             item.mWallHitThisMove, item.mCanGroup);
    for (const auto* colors :
         {&item.mWindmillColors, &item.mHuoJianColors, &item.mDieHanTaColors, &item.mPaintBoxColors, &item.mColorSlots})
        hash.Add(*colors);
}

void AddStatus(Hash& hash, const GameStatus& status) {
    hash.Add(status.mBoardState, status.mBusyCount, status.mInputLockCount, status.mBoardLocked, status.mMovingCount,
             status.mEndHoldCount, status.mColorBallComboCount, status.mMovesUsed, status.mMoveLimit,
             status.mMovesAtLastUpdate, status.mLastShuffleMove, status.mVirusHitThisMove, status.mPropMode,
             status.mScore, status.mPageIndex, status.mResultShown, status.mLevelWon, status.mFailPending,
             status.mMovesOutOfferDone);
    for (const ItemData& item : status.mPendingSpawns) AddItem(hash, item);
}

} // namespace

std::uint64_t GamePlay::GetHash() const {
    Hash hash;
    hash.Add(mFrame, mRandom.GetState(), mItems.size());
    AddStatus(hash, mGameStatus);
    ForEachItem([&](const ItemData& item) { AddItem(hash, item); });
    ForEachCell([&](const CellData& cell) {
        hash.Add(cell.mBubble, cell.mCage, cell.mChains, cell.mGrass, cell.mChainNet, cell.mLastHitFrame,
                 cell.mItemIndex, cell.mReserveCount, cell.mBlockCount);
    });
    for (const LevelTarget& target : mTargetList) hash.Add(target.mCount, target.mArrived, target.mRequired);
    return hash.Get();
}

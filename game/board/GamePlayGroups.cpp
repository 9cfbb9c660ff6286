// Finds the groups that taps act on, and shows which boosters they would give.
#include "game/board/GamePlay.h"
#include "game/board/records/ItemTraits.h"

#include <algorithm>

// Hints are shown for groups with falling pieces, too; taps only act on those at rest.
void GamePlay::UpdateGroups(bool includeFalling) {
    if (mGameStatus.mBoardState != BoardState::running || (includeFalling && !hasLooks)) return;
    FindGroups(GetTapNodes(*this, includeFalling), mBorder, includeFalling ? mHintGroups : mTapGroups);
    if (includeFalling) ShowHints();
}

// A large group keeps its old hint until all of it has landed, so hints don't flicker.
void GamePlay::ShowHints() {
    const bool hasHints = !mGameStatus.mLevelWon && mGameStatus.mBoosterCreationAllowed;
    for (const ElementGroup& group : mHintGroups) {
        const int size = int(group.mItemIndices.size());
        const auto isFalling = [&](int index) { return mItems[std::size_t(index)]->mIsMoving; };
        if (GetBoosterFor(size) != EItemType::none && std::ranges::any_of(group.mItemIndices, isFalling)) continue;
        for (const int index : group.mItemIndices) {
            int& hint = mItems[std::size_t(index)]->mGroupSize;
            if (hint == (hasHints ? size : 0)) continue;
            hint = hasHints ? size : 0;
            RefreshElementView(index);
        }
    }
}

const std::vector<int>* GamePlay::GetGroupOf(int index) const {
    for (const ElementGroup& group : mTapGroups)
        if (std::ranges::find(group.mItemIndices, index) != group.mItemIndices.end()) return &group.mItemIndices;
    return nullptr;
}
